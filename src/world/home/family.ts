/*
 * Ties each parent and the sister to a figure that walks about at home. A record answers with
 * functions, not fixed values, so hours and reasons follow what `household` says at the moment of
 * asking. `HouseBrowsingRole` reads the record through `member`, both to time leaving and coming
 * back and to tell why somebody is out.
 */
import { house_role_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { type FamilyMember, type Hours, HouseBrowsingRole } from './HouseBrowsingRole';
import { EVENING, type Household, household } from './household';

/** Hours of the parents on each kind of day. On free days they go to the market. */
const days: Record<ReturnType<Household['todayOf']>, Hours> = {
  work: { leaveTime: 6, backTime: 17 },
  overtime: { leaveTime: 6, backTime: 21 },
  errands: { leaveTime: 7.5, backTime: 10 },
};
/**
 * Follows directly after the person's name, as in 爸爸买菜.
 */
const errands: Record<ReturnType<Household['todayOf']>, string> = { work: '上班', overtime: '忙到夜里', errands: '买菜' };
const SCHOOL: Hours = { leaveTime: 6, backTime: 17 };
const WEEKEND = [0, 6];
/** Hours of a person whom the player has to find in town, also on a free day. They come home for supper. */
const SOUGHT: Hours = { leaveTime: 7.5, backTime: EVENING };

type Member = Omit<FamilyMember, 'hours' | 'out'> & { day: FamilyMember['hours']; errand: FamilyMember['out'] };
const member = ({ day, errand, ...who }: Member): FamilyMember & Member => {
  const isSought = () => household.isSought(who.npcName);
  return {
    ...who,
    day,
    errand,
    // Being sought overrides the ordinary day completely. For the sister this also drops
    // `bJustComing`, so she is out from 7.5 even on a weekend.
    hours: () => (isSought() ? SOUGHT : day()),
    out: () => (isSought() ? '出去了' : errand()),
  };
};
export const father = member({
  roleType: house_role_type.father,
  npcName: 'NPCFather',
  called: '爸爸',
  day: () => days[household.todayOf('NPCFather')],
  errand: () => errands[household.todayOf('NPCFather')],
});
export const mother = member({
  roleType: house_role_type.mother,
  npcName: 'NPCMother',
  called: '妈妈',
  day: () => days[household.todayOf('NPCMother')],
  errand: () => errands[household.todayOf('NPCMother')],
});
export const sister = member({
  roleType: house_role_type.sister,
  npcName: 'NPCSister',
  called: '小禾',
  // With `bJustComing` set, `isOut` is false at any hour, and `begin` marks both leaving and
  // coming back as done.
  day: () => ({ ...SCHOOL, bJustComing: WEEKEND.includes(game.mgrGameTimer.getWeekDay()) }),
  errand: () => '上学',
});

export class HouseBrowsingFa extends HouseBrowsingRole {
  /**
   * Set only after the base constructor has returned, so that constructor must not read it.
   */
  protected override readonly member = father;
}
export class HouseBrowsingMa extends HouseBrowsingRole {
  protected override readonly member = mother;
}
export class HouseBrowsingSister extends HouseBrowsingRole {
  protected override readonly member = sister;
}
