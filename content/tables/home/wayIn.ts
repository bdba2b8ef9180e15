import { story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';

/** Each does something else on the next days, so that an afternoon at home is not the one before. */
const [FIRST, SECOND, THIRD] = ['WEEKDAY==1||WEEKDAY==4', 'WEEKDAY==2||WEEKDAY==5||WEEKDAY==0', 'WEEKDAY==3||WEEKDAY==6'];
const [SCHOOL_DAY, WEEKEND] = ['WEEKDAY>=1&&WEEKDAY<=5', 'WEEKDAY==0||WEEKDAY==6'];

/** Half an hour for somebody of the family, once a day. */
const halfHour = (id: number, name: string, when: string, storyId: number): OptionRow => ({
  id,
  name,
  Condition: when,
  once: 'day',
  hours: { from: 10, to: 20 },
  feelNum: 6,
  needMins: 30,
  effects: [{ do: 'story', id: storyId }],
});

export default wayIn({
  offers: {
    mendStool: halfHour(513_108_010, '扶着凳子', FIRST, 313_108_100),
    drinkTea: halfHour(513_108_020, '跟爸喝茶', SECOND, 313_108_110),
    hearOfFields: halfHour(513_108_030, '听爸说地', THIRD, 313_108_120),
    pickGreens: halfHour(513_108_040, '帮妈择菜', FIRST, 313_108_130),
    airQuilts: halfHour(513_108_050, '跟妈晒被', SECOND, 313_108_140),
    sewButton: halfHour(513_108_060, '让妈缝扣', THIRD, 313_108_150),
    doHomework: halfHour(513_108_070, '看她作业', SCHOOL_DAY, 313_108_160),
    playHopscotch: halfHour(513_108_080, '跟她跳格', WEEKEND, 313_108_170),
  },
  talk: [
    [1, '', [], ['mendStool', 'drinkTea', 'hearOfFields']],
    [2, '', [], ['pickGreens', 'airQuilts', 'sewButton']],
    [3, '', [], ['doHomework', 'playHopscotch']],
  ],
  stories: [
    story(313_108_100, [
      ['father', '扶着。……别说话，它听得见。'],
      [null, '敲了四下，凳子站稳了。第五下是敲给你听的。'],
      ['father/smile', '行。你小时候，也这么扶。'],
    ]),
    story(313_108_110, [
      ['father', '坐。'],
      [null, '两个人对着窗户，喝完了一壶茶。一共说了四个字。'],
      ['father/smile', '……挺好。'],
    ]),
    story(313_108_120, [
      ['father', '这个时候，该翻第二遍土了。'],
      ['role', '翻多深？'],
      ['father/smile', '一脚深。你那只脚，得翻两回。'],
    ]),
    story(313_108_130, [
      ['mother', '黄的扔，虫咬过的留。虫不傻。'],
      [null, '一把青菜，择到最后剩半把。她说够了，嫩。'],
      ['mother/happy', '手还是巧。像我。'],
    ]),
    story(313_108_140, [
      ['mother', '抓住那两个角，抖！'],
      [null, '灰尘飞起来，在太阳里转了一圈，落到隔壁去了。'],
      ['mother/smile', '小点声。……今晚你盖这床。'],
    ]),
    story(313_108_150, [
      ['mother', '别动。扎着了，算你的。'],
      [null, '她咬断线头，拍了拍那颗扣子，又拍了拍你。'],
      ['mother/smile', '好了。它比你站得直。'],
    ]),
    story(313_108_160, [
      ['sister', '哥，鸡和兔子关一起，一共十四条腿。'],
      ['role', '谁把它们关一起的？'],
      ['sister/happy', '老师。我也觉得她不对。'],
    ]),
    story(313_108_170, [
      ['sister/happy', '粉笔画到第九格，你先跳。'],
      [null, '你单脚站了三秒。她数的，五秒。'],
      ['sister/smile', '第十格是家，得两只脚。'],
    ]),
  ].flat(),
});
