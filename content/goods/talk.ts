import type { PortraitFace } from '#art/people/portraits';
import type { StoryReply, StoryRow, ToldPlace } from '@/game/story/rows';

/** Names and portraits of the speakers in stories. `role` is the player, who is shown without a name. */
export const people = {
  mother: ['妈妈', 'NPCMother'],
  father: ['爸爸', 'NPCFather'],
  brother: ['小满', 'NPCBrother'],
  sister: ['小禾', 'NPCSister'],
  motherCalls: ['妈妈', 'NPCMother', 'calls'],
  fatherCalls: ['爸爸', 'NPCFather', 'calls'],
  sisterCalls: ['小禾', 'NPCSister', 'calls'],
  miao: ['苗姐', 'TalentMarket'],
  lei: ['雷叔', 'NPCGongtou'],
  song: ['宋姐', 'NPCHotel'],
  yuan: ['袁嫂', 'NPCBaozi'],
  tang: ['汤婶', 'NPCNoodles'],
  lu: ['陆医生', 'NPCYiSheng'],
  chai: ['柴叔', 'NPCRecycle'],
  chaishen: ['柴婶', 'NPCRecycleWife'],
  laoqi: ['老七', 'NPCBeggar'],
  hua: ['花爷', 'NPCBaomihua'],
  tangdie: ['唐老爹', 'NPCTangRen'],
  xiaoye: ['小叶', 'NPCxiaoye'],
  jin: ['金富贵', 'Fugui'],
  nuan: ['暖叔', 'NPCSweetPotate'],
  yuyan: ['雨烟', 'NPCGuDaVuz'],
  qiyue: ['七月', 'NPCqiaoqiyue'],
  tinger: ['婷儿', 'NPCTingEr'],
  gushu: ['顾叔', 'YuyanFather'],
  gushen: ['顾婶', 'YuyanMother'],
  yudian: ['雨点', 'YuyanSister'],
  dupo: ['渡婆婆', 'Ferrywoman'],
  zhang: ['张奶奶', 'GrannyZhang'],
  third: ['三楼那位', 'ThirdFloor'],
  qiaofu: ['乔师傅', 'QiyueFather'],
  teacher: ['文老师', 'NPCTeacher'],
  driver: ['司机', 'VanDriver'],
  shi: ['石大勇', 'NPCBrickWorker1'],
  gao: ['高老三', 'NPCBrickWorker3'],
  liu: ['柳小顺', 'NPCBrickWorker2'],
  min: ['闵师傅', 'NPCBrickWorker4'],
  qiu: ['邱师傅', 'NPCGuokui'],
  bai: ['白先生', 'NPCantiquerian'],
  lubo: ['鲁伯', 'NPCFishMan'],
  beipo: ['贝婆婆', 'MusselKeeper'],
  ying: ['应老板', 'StoneKeeper'],
  tony: ['托尼老师', 'NPCTony'],
  fugui: ['金富贵', 'Fugui'],
  zhai: ['翟姨', 'Toilet'],
  xie: ['谢师傅', 'NPCRepair'],
  su: ['苏姐', 'NPChunsha'],
  mei: ['梅姐', 'Massage'],
  long: ['龙哥', 'Masseur'],
  shen: ['沈伯', 'NPCGuanjia'],
  ge: ['葛老爷子', 'NPCGodizhulaotou'],
  ping: ['小枰', 'NPCGoBangGenius'],
  che: ['阿澈', 'NPCSinger'],
  duan: ['段老师', 'NPCChessCommunicationPart'],
  jia: ['小贾', 'NPCStore'],
  ruan: ['阮姐', 'Supermarket'],
  maimaiti: ['麦麦提', 'Maimaiti'],
  feng: ['冯站长', 'ExpressChief'],
  xiaosheng: ['小盛', 'xiaosheng'],
  xiaolan: ['小兰', 'xiaolan'],
  gu: ['谷技术员', 'Agronomist'],
  ma: ['马村长', 'VillageHead'],
  son: ['黎家女婿', 'farmhand1'],
  pang: ['庞队', 'MoverChief'],
  xing: ['邢队', 'GuardChief'],
  an: ['安站长', 'StationMaster'],
  tong: ['小佟', 'FirstAidDoctor'],
  exam: ['谭考考', 'p20'],
  xiaofei: ['小飞', 'DeliveryPerson'],
  xiaoyu: ['小羽', 'NPCBadmintonBoy'],
  qin: ['秦柜员', 'BankClerk'],
  hong: ['洪经理', 'NPCEstateAgency'],
  jiangzong: ['江总', 'GameBoss'],
  yan: ['严教练', 'NPCDrivingCoach'],
  cheng: ['程哥', 'CarSeller'],
  shuxin: ['舒心', 'CarRentKeeper'],
  qi: ['祁厂长', 'FactoryHead'],
  mu: ['穆伯', 'RanchOwner'],
  wu: ['伍大爷', 'NPCMuseum'],
  // At the breakfast stall
  jiang: ['蒋婶', 'SoyMilkShop'],
  kong: ['孔奶奶', 'p19'],
  xiaobao: ['孔小宝', 'p16'],
  xiaodou: ['蒋小豆', 'p15'],
  lai: ['赖大爷', 'p4'],
  laiming: ['赖明', 'p1'],
  nurse: ['赖护士', 'p5'],
  kongjie: ['孔小姐', 'p13'],
  trucker: ['赖师傅', 'p21'],
  role: ['我', 'role'],
} as const;
export type Who = keyof typeof people;
/** Speakers of a story, by the key that its lines use. `calls`: the person is far away, and speaks on the phone. */
export type Speakers = Readonly<Record<string, readonly [name: string, portrait: string, calls?: 'calls']>>;

interface Heard<W extends string> {
  by?: W;
  words: string;
}
/**
 * An answer of the player. `jump`: id of the turn that follows; without one the story goes on. Text in brackets is something that the player does,
 * and isn't spoken.
 */
export type Reply<W extends string = Who> = readonly [title: string, says: string, jump?: number, effect?: number, hears?: Heard<W>];
/** Returns a question of the player with its answer, by the last speaker or `by`. Text in brackets is narration. */
export const asked = <W extends string = Who>(says: string, words: string, by?: W): Reply<W> => [
  says,
  says,
  undefined,
  undefined,
  { words, ...(by && { by }) },
];
/**
 * The speaker, their face, and the listener's: `lei`, `lei/angry`, `lei/angry>sad`. Faces stand in `art/people/portraits.ts`; without one both look
 * neutral.
 * `null` is narration, and so is `>sad`, with the player's face. `@beach` is narration that moves the story there; `@` leads back to where the player
 * stands, and ends a call.
 */
type Speaker<W extends string> = `${W}${'' | `/${PortraitFace}`}${'' | `>${PortraitFace}`}` | `>${PortraitFace}` | `@${'' | ToldPlace}` | null;
export type Turn<W extends string = Who> = readonly [speaker: Speaker<W>, line: string, replies?: readonly Reply<W>[]];

/** Splits a line into its faces and words, where the speaker is known already: `/angry 站那儿别动！`, `/angry>sad`, `/>sad`. */
export function readLine(line: string): { face?: PortraitFace; hears?: PortraitFace; words: string } {
  const [, face, hears, words] = /^(?:\/(\w*)(?:>(\w+))? )?([\s\S]*)$/.exec(line)!;
  return { ...(face && { face: face as PortraitFace }), ...(hears && { hears: hears as PortraitFace }), words: words! };
}

function heard({ by, words }: Heard<string>, turns: readonly Turn<string>[], known: Speakers): StoryReply {
  // Text in brackets is narration, so it has no speaker.
  if (/^（[^）]*）$/.test(words)) return { words };
  const last = turns.map(([speaker]) => (speaker ?? '').split(/[/>]/)[0]).findLast((who) => who && who !== 'role' && !who.startsWith('@'));
  return { ...named(known, by ?? last!, 'talk'), words };
}

/** Returns a story whose turns follow each other. The first one has the given id, the others count on. */
export const story = (id: number, turns: readonly Turn[], more?: Partial<StoryRow>): StoryRow[] => tell(people, id, turns, more);
/** Returns a function for stories in which people of one feature speak, too: `const story = tellWith({ xin: ['辛师傅', 'NPCXin'] })`. */
export const tellWith =
  <S extends Speakers>(speakers: S) =>
  (id: number, turns: readonly Turn<Who | (keyof S & string)>[], more?: Partial<StoryRow>): StoryRow[] =>
    tell({ ...people, ...speakers }, id, turns, more);

function named(known: Speakers, who: string, face: PortraitFace): Pick<StoryReply, 'talker' | 'iconHead' | 'bCalls'> {
  const speaker = known[who];
  if (!speaker) throw new Error(`"${who}" speaks and has no name: take one of content/goods/talk.ts, or add him to your speakers`);
  const [talker, look, calls] = speaker;
  return { talker, iconHead: `portrait/${look}/${face}`, ...(calls && { bCalls: true }) };
}

function tell(known: Speakers, id: number, turns: readonly Turn<string>[], more: Partial<StoryRow> = {}): StoryRow[] {
  return turns.map(([speaker, line, replies], i) => {
    const place = speaker?.startsWith('@') ? (speaker.slice(1) as ToldPlace | '') : undefined;
    const [spoken = '', heardWith] = (place === undefined ? (speaker ?? '') : '').split('>') as [string?, PortraitFace?];
    const [who, faceOfSpeaker] = spoken.split('/') as [string, PortraitFace?];
    const { face = faceOfSpeaker ?? 'talk', hears = heardWith, words } = readLine(line);
    const next = i + 1 < turns.length ? id + i + 1 : 0;
    return {
      id: id + i,
      ...(place !== undefined && { place }),
      ...(hears && { hears }),
      ...(who ? { ...named(known, who, face), conversation: words } : { narrator: words }),
      ...(next && { continueJumpId: next }),
      ...(replies && {
        textOptionTitles: replies.map(([title]) => title),
        textOptions: replies.map(([, says]) => says),
        optionJumpId: replies.map(([, , jump]) => jump ?? next),
        optionEffects: replies.map(([, , , effect]) => effect ?? 0),
        ...(replies.some(([, , , , hears]) => hears) && {
          optionReplies: replies.map(([, , , , hears]) => (hears ? heard(hears, turns.slice(0, i + 1), known) : null)),
        }),
      }),
      ...(i === 0 && more),
    };
  });
}
