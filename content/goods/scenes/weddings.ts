/*
 * Builds a wedding scene for each bride from one shared sequence of beats, into which her figure
 * and her four lines are put. Cues of one beat begin together, so a question and its answer stand
 * in separate beats. Cue ids count on from 706_118_000 plus a hundred for each step of `id`: the
 * 31 cues of bride 2 get 706118201 to 706118231, clear of bride 3, who begins at 706118301.
 */
import { appears, does, flashes, goes, looks, runs, type Scene, says } from './stage';

const ME = 'role';
const SU = 'NPChunsha';
const [MOTHER, FATHER, LEI, SONG] = ['NPCMother', 'NPCFather', 'NPCGongtou', 'NPCHotel'];
/**
 * A face stays until the next one is set, which is why the scene ends by going back to `PLAIN`.
 */
const [PLAIN, HAPPY, SHY, CRY] = [1, 2, 7, 8];

/** Lines that differ from bride to bride. */
interface Bride {
  id: number;
  /**
   * Goes into the condition of the scene, while `who` moves the figure and speaks, so both must
   * mean the same person.
   */
  npc: number;
  who: string;
  asks: string;
  answers: string;
  vow: string;
  last: string;
}

/**
 * Returns the wedding in front of the registry, with the neighbours. It follows the registration. If the browser page was closed in between, it comes
 * when the player next walks by.
 */
const wedding = ({ id, npc, who, asks, answers, vow, last }: Bride): Scene => ({
  id,
  title: '婚礼',
  told: '你结婚了，街坊都来了。',
  place: 'BuildingMarriage',
  range: 200,
  Condition: `MARRIED==1&&ENGAGED(${npc})==1&&FAMILY==2`,
  first: 706_118_000 + 100 * id,
  beats: [
    [goes(ME, 'scenePhoto1'), goes(who, 'scenePhoto3'), appears(SU, 'scenePhoto6')],
    [says(SU, '靠近一点，再近一点。')],
    [looks(SHY), says(ME, asks)],
    [says(who, answers)],
    [runs(LEI, 'scenePhoto2'), runs(SONG, 'scenePhoto5')],
    [says(LEI, '今天谁也不许搬砖！')],
    [goes(MOTHER, 'sceneWedding1'), goes(FATHER, 'sceneWedding2')],
    [says(MOTHER, '吃了没？……今天问错了。')],
    [says(FATHER, '椅子我都修好了。一共八把。')],
    [looks(CRY), says(ME, '爸，那是人家的椅子。')],
    [says(SONG, '住不住？今天不收钱。')],
    [looks(HAPPY), says(who, vow)],
    [does(ME, 'happy'), does(who, 'happy'), does(LEI, 'guzhang'), does(SONG, 'guzhang'), does(MOTHER, 'guzhang'), does(FATHER, 'guzhang', 2)],
    [flashes(SU, 'scenePhoto1')],
    [does(ME, 'idle'), does(who, 'idle'), says(SU, '好！谁都别动，这张最好。')],
    [says(who, last)],
    [looks(PLAIN)],
  ],
});

export const weddings: readonly Scene[] = [
  wedding({
    id: 2,
    npc: 11,
    who: 'NPCTingEr',
    asks: '花……是不是拿反了？',
    answers: '花没有反的，它朝着你呢。',
    vow: '以后你的肩膀，归我管。',
    last: '回家吧，花要浇水了。',
  }),
  wedding({
    id: 3,
    npc: 18,
    who: 'NPCGuDaVuz',
    asks: '你家……还离得近吗？',
    answers: '近。骗你的，从今天起最近。',
    vow: '下雨天，一把伞就够了。',
    last: '走吧。这回不用跑了。',
  }),
  wedding({
    id: 4,
    npc: 4,
    who: 'NPCqiaoqiyue',
    asks: '你看我……是真的吗？',
    answers: '看了三眼。真的，有裂口。',
    vow: '裂了就补，补过的更结实。',
    last: '这张照片，我不卖。',
  }),
];
