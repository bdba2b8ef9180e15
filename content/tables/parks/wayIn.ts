/*
 * Gives the four people who exercise in the park their answers, talk and passing remarks, and lets
 * the player decorate the park. A tag such as `ParkLeader` recurs in all of these parts, so a new
 * spelling has to reach each of them. kite.story.ts borrows `speakers` for its dialogue.
 */
import { person } from '#content/goods/answering';
import { wayIn } from '#content/wayIn';

/**
 * Dialogue uses the key; the pair holds the name and the tag.
 */
export const speakers = {
  parkLeader: ['领操的奶奶', 'ParkLeader'],
  parkAunt: ['抢拍的阿姨', 'ParkAunt'],
  parkUncle: ['慢半拍的大爷', 'ParkUncle'],
  parkGrandson: ['陪练的孙子', 'ParkGrandson'],
} as const;
/**
 * Each number joins a person's answers to their talk.
 */
const [LEADER, AUNT, UNCLE, GRANDSON] = [615, 616, 617, 618];

/**
 * `decoratePark` is offered twice, at 155 and by the leader, under the same condition.
 */
export default wayIn({
  answers: [
    person(LEADER, 'ParkLeader', '领操的奶奶'),
    person(AUNT, 'ParkAunt', '抢拍的阿姨'),
    person(UNCLE, 'ParkUncle', '慢半拍的大爷'),
    person(GRANDSON, 'ParkGrandson', '陪练的孙子'),
  ],
  speakers,
  offers: {
    decoratePark: { id: 515005010, name: '布置公园', Condition: 'PARKITEM==1', effects: [{ do: 'act', verb: 'park.decorate' }] },
  },
  talk: [
    [155, '', [], ['decoratePark']],
    [
      LEADER,
      'ParkLeader',
      [
        '/smile 早上的操，做到太阳下山。谁也没喊停，我不好意思喊。',
        '你往草地上摆什么，我们就学什么。去大门那儿说一声“布置公园”。',
        '/happy 花店最近卖大家伙，比花还高。',
      ],
      ['decoratePark'],
    ],
    [AUNT, 'ParkAunt', ['/happy 我从来不慢，我只会早。', '这套我昨天就会了，昨天还没这套。']],
    [UNCLE, 'ParkUncle', ['/tired 第三拍……大家怎么都下班了？', '/smile 慢一点好，动作能多用一会儿。']],
    [GRANDSON, 'ParkGrandson', ['/smile 奶奶说做完就回家。她没说哪天。', '我最喜欢恐龙那一式。现在没有恐龙。你有吗？']],
  ],
  moments: [[47, 'DAY>=9', '/angry 永兴公园晨练的，一套操做了十一年！你去给他们摆个新样子！']],
  passing: {
    NPCGodizhulaotou: ['公园那套操，要不起！'],
    ParkLeader: ['一、二、三……再来。', '吸气。先别呼。'],
    ParkAunt: ['我做完了，你们慢慢来。', '下一个！下一个是什么？'],
    ParkUncle: ['等等我……第二拍。', '这条腿，还是那条？'],
    ParkGrandson: ['奶奶，我饿了。', '我站得比他们稳。'],
  },
});
