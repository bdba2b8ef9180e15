import { wayIn } from '#content/wayIn';

/** On the map: who answers there. */
const ARCADE = 129;

export default wayIn({
  offers: {
    flyHome: {
      id: 532_121_010,
      name: '云中飞',
      // When the sand table beside it has found its players.
      Condition: 'DAY>54',
      effects: [{ do: 'open', view: 'vFlappyBirdGameDialog' }],
    },
  },
  talk: [[ARCADE, '', [], ['flyHome']]],
  moments: [[ARCADE, 'DAY>54', '沙盘旁边有台新机器，屏幕上一个人拿着两把扇子，在蒸笼中间飞。谁也不知道他是不是下班了。']],
});
