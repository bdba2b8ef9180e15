import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

/** Map ids of the arcade and of the singer 阿澈, who offer the games. */
const [ARCADE, CHE] = [129, 50];
/** Days on which 云中飞 is offered: from then on the player knows the sand table, an older game in the arcade. */
const FOUND = 'LIFE==1&&DAY>54||DAY>76';

export default wayIn({
  offers: {
    flyHome: {
      id: 532_121_010,
      name: '云中飞',
      Condition: FOUND,
      effects: [opens('vFlappyBirdGameDialog')],
    },
    singAlong: {
      id: 532_123_010,
      name: '跟你唱一首',
      Condition: 'ANNIVERSARY==1',
      effects: [opens('vChorusGameDialog', { type: 1 })],
    },
    singHard: {
      id: 532_123_020,
      name: '唱首难的',
      Condition: 'ANNIVERSARY==1&&CHORUSHEARD==1',
      effects: [opens('vChorusGameDialog', { type: 2 })],
    },
    singFree: {
      id: 532_123_030,
      name: '随便弹弹',
      Condition: 'ANNIVERSARY==1',
      effects: [opens('vChorusGameDialog', { type: 3 })],
    },
  },
  talk: [
    [ARCADE, '', [], ['flyHome']],
    [CHE, '', [], ['singAlong', 'singHard', 'singFree']],
  ],
  moments: [
    [ARCADE, FOUND, '沙盘旁边有台新机器，屏幕上一个人拿着两把扇子，在蒸笼中间飞。谁也不知道他是不是下班了。'],
    [CHE, 'ANNIVERSARY==1', '/happy 过节，电线上的鸟都来了，一只一个音。跟着我唱，跑调也算跑。'],
  ],
});
