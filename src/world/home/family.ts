import { house_role_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { type Hours, HouseBrowsingRole } from './HouseBrowsingRole';

const LATE = 21;
/** On other days the parents are out for a walk and the market. */
const atWork = (bOvertime: boolean): Hours => ({ leaveTime: 6, backTime: bOvertime ? LATE : 17 });
const ERRANDS: Hours = { leaveTime: 7.5, backTime: 10 };
const SCHOOL: Hours = { leaveTime: 6, backTime: 17 };
const WEEKEND = [0, 6];

export class HouseBrowsingFa extends HouseBrowsingRole {
  override readonly roleType = house_role_type.father;
  override readonly npcName = 'NPCFather';
  protected override readonly called = '爸爸';
  protected override hours(): Hours {
    const { mgrHouseBuy } = game;
    return mgrHouseBuy.isFaWorkToday() ? atWork(mgrHouseBuy.getFaWorkInfo().bOvertime) : ERRANDS;
  }
}
export class HouseBrowsingMa extends HouseBrowsingRole {
  override readonly roleType = house_role_type.mother;
  override readonly npcName = 'NPCMother';
  protected override readonly called = '妈妈';
  protected override hours(): Hours {
    const { mgrHouseBuy } = game;
    return mgrHouseBuy.isMaWorkToday() ? atWork(mgrHouseBuy.getMaWorkInfo().bOvertime) : ERRANDS;
  }
}
export class HouseBrowsingSister extends HouseBrowsingRole {
  override readonly roleType = house_role_type.sister;
  override readonly npcName = 'NPCSister';
  protected override readonly called = '小禾';
  protected override hours(): Hours {
    return { ...SCHOOL, bJustComing: WEEKEND.includes(game.mgrGameTimer.getWeekDay()) };
  }
}
