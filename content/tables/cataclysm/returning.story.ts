import { type Heroine, type Line, told } from '#content/goods/love/tell';
import { asks, BRANCH, series, type Told } from '#content/goods/series/series';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const yuyan: Heroine = { who: 'yuyan', npcId: 18 };
const qiyue: Heroine = { who: 'qiyue', npcId: 4 };

// The player can hear the two missing women, 雨烟 and 七月, at places where they used to stand, in any order. They don't hear the player, because these
// are talks from the past.

/** Talks of 雨烟, by story id. She says everything twice, first politely, then truly. In the last talk she speaks to herself. */
const hers: Readonly<Record<number, readonly Line[]>> = {
  314190010: [
    '~ 地上有一块干的，一把伞那么大。四周都是湿的。',
    '/smile 你先走，我家离得近。',
    '/shy ……远。可是你肩膀湿了。',
    '我：/wow 雨烟？',
    '~ 她看的是你旁边，那里站着从前的你。',
    '/smile 走远了吧？……好，数到十，我再跑。',
    '~ 她数到二十一。干的那一块，也湿了。',
  ],
  314190030: [
    '~ 风里有翻纸的声音。八十张，少了三十张。',
    '/smile 打扰一下，夜校招生。不来也没关系的。',
    '/shy ……来吧。旁边那个位子，我拿书包占着呢。',
    '我：/smile 我来。',
    '/smile 好的，谢谢，您慢走。',
    '~ 她在练这几句。练完了，把传单翻过来，背面画着两个包子。',
    '/shy 大的那个不是我的。……一样大。我把它画近了一点。',
  ],
  314190050: [
    '~ 天还没亮的样子。她跑过来，手里没有伞。',
    '/smile 家里有点事，我去去就回。',
    '/cry ……水到桥那儿了。妹妹背不动爸。',
    '我：/sad 你叫醒我呀。',
    '~ 她蹲下来系鞋带，系了两遍。',
    '/sad 一叫醒，就会跟来。……我好想有人跟来。所以不能叫。',
    '~ 她往上游看了一眼，跑了。地上留着半个脚印，鞋底刻着一只鸟。',
    '我：/talk 我跟来了。',
  ],
};
/**
 * Talks of 七月, by story id. She speaks as if she appraised a thing: what it is, what is wrong with it, and what it costs. In the last talk she writes
 * a note on which only the date is true.
 */
const accounts: Readonly<Record<number, readonly Line[]>> = {
  314190110: [
    '~ 一块光，柜台那么大。没有柜台。七月低着头，在看一样东西。',
    '复核。年轻，新茧盖老茧。原估，三块五。',
    '我：/smile 你头一天就这么说。',
    '~ 她没有抬头。她对面坐着从前的你，正在打瞌睡。',
    '/shy 估低了。低多少……秤不够长。',
    '~ 她把那一行划掉，没写新的。光灭之前，她把灯转开了一点，怕晃着谁。',
  ],
  314190130: [
    '~ 先看见一张收据，后看见写收据的人。',
    '今收到：三十元。折过一次，又抹平了。',
    '折痕在右边，右手揣的。左手那天，拎着我的豆浆。',
    '/shy 豆浆，记哪一栏？',
    '我：/smile 不用记。',
    '~ 她写了两个字，拿手挡着。你绕过去看。写的是“长期”。',
  ],
  314190150: [
    '~ 一只箱子立在地上，十四斤。七月坐在箱子上写条子。',
    '“外出进货，七日即回。”',
    '/sad 仿的。墨是今天的，七日也是今天编的。',
    '~ 她撕了，重写。第二张上只有日期。',
    '我：/sad 后面呢？',
    '/sad 日期是真的。别的，等有了真的再写。',
    '~ 她解下放大镜，搁在那张纸上，镜面朝着你睡觉的那一头。',
    '/cry 裂一道。先别补。……要给那个人看见。',
  ],
};
const returnStories: readonly StoryRow[] = [...told(yuyan, hers), ...told(qiyue, accounts)];

const back = '归来：';
const PARCELS = 'BuildingExpress';

/** The search for 雨烟, who has gone upriver: a parcel, three places, a dream, and the way to her. */
const yuyanReturns: Told = series(616_106_010, BRANCH, [
  {
    id: 216_106_010,
    preTitle: back,
    title: '绳子系了两遍',
    shortDesc: '去飞鸟驿站取雨烟的包裹',
    desc: '冯站长摇了摇，没听出是什么。寄件人写着“路过的”，划掉了，又写：雨烟。',
    tip: '在飞鸟驿站点“雨烟的包裹”，翻到最后一页。',
    deed: ['MSG_FINISH_GUYUYAN_DIARY_MEMORY', '', 'NONE', 1],
    receiveTaskPathPointId: PARCELS,
  },
  {
    id: 19_026_001,
    preTitle: back,
    title: '她站过的地方',
    shortDesc: '听完雨烟留在街上的三段话',
    desc: '下过雨的地方，会记得伞。小叶的猫对着一块空地，摇了一早上尾巴。',
    tip: '小叶猫舍门口、飞鸟驿站附近的路口、湖边的小路。看见她，就点“交谈”。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', 314_190_050],
    receiveTaskPathPointId: 'NPCGuDaVuzShadow',
  },
  {
    id: 216_106_020,
    preTitle: back,
    title: '枕头留一半',
    shortDesc: '睡一觉，梦见雨烟',
    desc: '第一遍，街上都听见了。第二遍，她大概只肯在梦里说。',
    deed: ['MSG_FINISH_GUYUYAN_MEMORY', '', 'NONE', 1],
  },
  {
    id: 216_106_030,
    preTitle: back,
    title: '借了就是要还的',
    shortDesc: '从永兴站出发，去栖云乡找她',
    desc: '那把黑伞有点漏。你带上了，漏的那边归你。',
    tip: '在永兴站点“去栖云乡找她”。',
    deed: ['MSG_FINISH_GUYUYAN_BACK', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'BuildingTrainStation',
  },
]);
/** The search for 七月, who has left to take over a debt of honour. */
const qiyueReturns: Told = series(616_107_010, BRANCH, [
  {
    id: 216_107_010,
    preTitle: back,
    title: '没写价钱的包裹',
    shortDesc: '去飞鸟驿站取七月的包裹',
    desc: '冯站长说，七月寄东西，从来写价钱。这一件，那一栏空着。',
    tip: '在飞鸟驿站点“七月的包裹”，翻到最后一页。',
    deed: ['MSG_FINISH_QIYUE_DIARY_MEMORY', '', 'NONE', 1],
    receiveTaskPathPointId: PARCELS,
  },
  {
    id: 19_026_261,
    preTitle: back,
    title: '三处真迹',
    shortDesc: '听完七月留在街上的三段话',
    desc: '白先生说，老街有一处的光不对，像是……他没说完，看了看天。',
    tip: '老街的首饰行附近、海滩边、建材店那条街。看见她，就点“交谈”。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', 314_190_150],
    receiveTaskPathPointId: 'NPCqiaoqiyueShadow',
  },
  {
    id: 216_107_020,
    preTitle: back,
    title: '只有日期的收据',
    shortDesc: '睡一觉，梦见七月',
    desc: '收据本摊在枕头边上。今天这一张，等着有人往下写。',
    deed: ['MSG_FINISH_QIYUE_MEMORY', '', 'NONE', 1],
  },
  {
    id: 216_107_030,
    preTitle: back,
    title: '没两清的人',
    shortDesc: '去永兴医院看七月的父亲',
    desc: '乔师傅说话省，一句顶别人三句。你的那一句，他留着呢。',
    tip: '在永兴医院点“看七月的父亲”。',
    deed: ['MSG_FINISH_QIYUE_BACK', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'BuildingHospital',
  },
]);
/** Begins only for the woman whom the son loves, and only if he isn't married. */
const begins = (id: number, npc: number) => asks(id, [8, 17], `LOVED==${npc}&&MARRIED==0&&SINCEFLOOD>=8`);
const yuyanReturnBegins = begins(216_106_010, 18);
const qiyueReturnBegins = begins(216_107_010, 4);

export default wayIn({
  asksHim: [yuyanReturnBegins(103), qiyueReturnBegins(103)],
  series: [yuyanReturns, qiyueReturns],
  stories: returnStories,
  thanks: [
    [216_106_030, 'yuyan/shy', '伞还你。……不还了。我说第二遍：不还了。'],
    [216_107_030, 'qiyue/smile', '最后那张收据，我没写金额。两清的事，下辈子再说。'],
  ],
});
