import { MapData } from '@/world/MapData';
import { house_role_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { type FamilyMember, type Hours, HouseBrowsingRole } from './HouseBrowsingRole';

const LATE = 21;
/** On other days the parents are out for a walk and the market. */
const atWork = (bOvertime: boolean): Hours => ({ leaveTime: 6, backTime: bOvertime ? LATE : 17 });
const ERRANDS: Hours = { leaveTime: 7.5, backTime: 10 };
/** Whoever is on the player's fields now is not at home as well. */
const isOnFields = (npcName: string): boolean => game.mgrFarmWorker.isWorkerWorking(MapData.getNpcFeedbackConfig(npcName)?.id ?? 0);
const dayOf = (npcName: string, bWorks: boolean, bOvertime: boolean): Hours => {
  if (isOnFields(npcName)) return atWork(true);
  return bWorks ? atWork(bOvertime) : ERRANDS;
};
const SCHOOL: Hours = { leaveTime: 6, backTime: 17 };
const WEEKEND = [0, 6];

export const father: FamilyMember = {
  roleType: house_role_type.father,
  npcName: 'NPCFather',
  called: '爸爸',
  hours: () => dayOf('NPCFather', game.mgrHouseBuy.isFaWorkToday(), game.mgrHouseBuy.getFaWorkInfo().bOvertime),
};
export const mother: FamilyMember = {
  roleType: house_role_type.mother,
  npcName: 'NPCMother',
  called: '妈妈',
  hours: () => dayOf('NPCMother', game.mgrHouseBuy.isMaWorkToday(), game.mgrHouseBuy.getMaWorkInfo().bOvertime),
};
export const sister: FamilyMember = {
  roleType: house_role_type.sister,
  npcName: 'NPCSister',
  called: '小禾',
  hours: () => ({ ...SCHOOL, bJustComing: WEEKEND.includes(game.mgrGameTimer.getWeekDay()) }),
};

export class HouseBrowsingFa extends HouseBrowsingRole {
  protected override readonly member = father;
}
export class HouseBrowsingMa extends HouseBrowsingRole {
  protected override readonly member = mother;
}
export class HouseBrowsingSister extends HouseBrowsingRole {
  protected override readonly member = sister;
}
