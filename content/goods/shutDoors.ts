import { turnedAway } from './turnedAway';

const CAR_SCHOOL = 218_001_010;
const SKILL = 224_006_015;
const [CHECKUP, FIRST_WATCH] = [221_003_020, 221_003_030];
const CALF = 219_001_030;

/** Doors that wait for something, by what is missing. Numbers never change. */
export const shutDoors = {
  licenceForPeople: turnedAway(1, {
    name: '当司机',
    when: 'DIDI<2&&DRIVING<5',
    says: [
      ['shuxin/smile', '钥匙都在墙上。你先别看它们，它们会误会。'],
      ['role/talk', '误会什么？'],
      ['shuxin', '误会你有驾照。去永兴驾校找严教练，上午十点到下午五点，他都在。考下来，这面墙随你挑。'],
    ],
    next: CAR_SCHOOL,
  }),
  licenceForACar: turnedAway(2, {
    name: '看车',
    when: 'DRIVING<5',
    says: [
      ['cheng/happy', '有眼光！最便宜的三万六，最贵的先不说，它听见了要涨价！'],
      ['role/smile', '能开一下吗？'],
      ['cheng/shy', '坐，随便坐。一拧钥匙，马要看证。'],
      ['cheng', '驾照！永兴驾校，严教练，十点上课五点收车。你考你的，我让它们先别睡。'],
    ],
    next: CAR_SCHOOL,
  }),
  skill: turnedAway(3, {
    name: '应聘制作人',
    when: 'DAY>=14&&PRODUCERLV==0&&SKILL<6',
    says: [
      ['jiangzong/happy', '考制作人要六点技巧！我数过，我自己有五点。'],
      ['role/talk', '那第六点怎么长？'],
      ['jiangzong/smile', '去飞鸟驿站干活，站里升一级，人长一点。你去，我等你，我什么都能等。'],
    ],
    next: SKILL,
  }),
  checkup: turnedAway(4, {
    name: '去安检',
    when: 'SUBWAY==1',
    says: [
      ['an/smile', '押金收好了。钱没问题，还差耳朵。'],
      ['role/talk', '耳朵怎么了？'],
      ['an', '得验。去永兴医院，点“入职体检”，小佟说悄悄话，你重复一遍。三天以后，回来领上岗证。'],
    ],
    next: CHECKUP,
  }),
  papers: turnedAway(5, {
    name: '去安检',
    when: 'SUBWAY==2',
    says: [
      ['an', '上岗证还在写。写证的那位，写一笔，喝一口茶。'],
      ['an/smile', '体检满三天，来我这儿点“领上岗证”。在那之前，请站在黄线以内，或者回去上别的班。'],
    ],
    next: FIRST_WATCH,
    bWaits: true,
  }),
  cow: turnedAway(6, {
    name: '牛在哪儿买？',
    when: 'RANCH==1&&RANCHANIMALS==0',
    says: [
      ['mu/smile', '草有了，棚有了，门铃也有了。就差一个会哞的。'],
      ['role/talk', '哪儿有牛？'],
      ['mu/happy', '助农中心后院站着一头牛犊，一千二。点“买牲口”，给它起个名字，往回走，它自己跟着你。'],
    ],
    next: CALF,
  }),
} as const;
