import { rows } from '@/cfg';

/** People whose feelings the player can win, with the same ids as in `fix_NPC_feedback_db`. */
const people: readonly [id: number, npcTag: string, name: string, portrait?: string][] = [
  [2, 'NPCMother', '妈妈'],
  [4, 'NPCqiaoqiyue', '七月'],
  [5, 'NPCBrother', '小满'],
  [7, 'BuildingTalentMarket', '苗姐', 'TalentMarket'],
  [8, 'NPCGongtou', '雷叔'],
  [9, 'NPCDrivingCoach', '严教练'],
  [11, 'NPCTingEr', '婷儿'],
  [13, 'NPCHotel', '宋姐'],
  [16, 'NPCBaozi', '袁嫂'],
  [17, 'NPCNoodles', '汤婶'],
  [18, 'NPCGuDaVuz', '雨烟'],
  [20, 'NPCSweetPotate', '暖叔'],
  [21, 'NPCTangRen', '唐老爹'],
  [22, 'NPCBaomihua', '花爷'],
  [23, 'NPCantiquerian', '白先生'],
  [24, 'NPCYiSheng', '陆医生'],
  [25, 'BuildingExpress', '冯站长', 'ExpressChief'],
  [26, 'BuildingLiveStudio', '阿绫', 'Streamer'],
  [28, 'NPCRecycle', '柴叔'],
  [33, 'NPCBeggar', '老七'],
  [37, 'NPCxiaoye', '小叶'],
];

/** Nicknames that the three girlfriends use on the phone. */
const nickNames: Record<number, string> = { 4: '非卖品', 11: '口袋有籽', 18: '第二遍算数' };

export default rows(
  'plot_npc_db',
  'common',
  people.map(([id, npcTag, name, portrait = npcTag]) => ({
    id,
    npcTag,
    name,
    icon: `portrait/${portrait}/face`,
    ...(nickNames[id] && { nickName: nickNames[id], spineId: npcTag }),
  })),
);
