import { house_role_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { type FamilyMember, type Hours, HouseBrowsingRole } from './HouseBrowsingRole';
import { type Household, household } from './household';

/** On other days the parents are out for a walk and the market. */
const days: Record<ReturnType<Household['todayOf']>, Hours> = {
  work: { leaveTime: 6, backTime: 17 },
  overtime: { leaveTime: 6, backTime: 21 },
  errands: { leaveTime: 7.5, backTime: 10 },
};
const errands: Record<ReturnType<Household['todayOf']>, string> = { work: '上班', overtime: '忙到夜里', errands: '买菜' };
const SCHOOL: Hours = { leaveTime: 6, backTime: 17 };
const WEEKEND = [0, 6];

export const father: FamilyMember = {
  roleType: house_role_type.father,
  npcName: 'NPCFather',
  called: '爸爸',
  hours: () => days[household.todayOf('NPCFather')],
  out: () => errands[household.todayOf('NPCFather')],
};
export const mother: FamilyMember = {
  roleType: house_role_type.mother,
  npcName: 'NPCMother',
  called: '妈妈',
  hours: () => days[household.todayOf('NPCMother')],
  out: () => errands[household.todayOf('NPCMother')],
};
export const sister: FamilyMember = {
  roleType: house_role_type.sister,
  npcName: 'NPCSister',
  called: '小禾',
  hours: () => ({ ...SCHOOL, bJustComing: WEEKEND.includes(game.mgrGameTimer.getWeekDay()) }),
  out: () => '上学',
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
