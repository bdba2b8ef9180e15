import { isSonsLife } from '@/world/role/whoseLife';
import { parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** A sum to pay. `when` is a text: "第7天晚上", "每晚". */
export interface ToPay {
  when: string;
  what: string;
  sum: number;
}
type Dated = Omit<ToPay, 'when'> & { day: number; by?: string; bSoonest?: boolean };

/** The house with rooms that are rented by the month. */
const RENTED = 'BuildingRentedhouse';

function beds(): ToPay[] {
  const { mgrNight, mgrHotel, mgrHouseBuy, mgrCataclysm2 } = game;
  const bFlat = isSonsLife() && !mgrCataclysm2.isAterCataclysm() && mgrHouseBuy.getParentsPhase() === parents_phase.rent_house;
  if (bFlat && !mgrHouseBuy.isHaveCanUseHouse()) return [{ when: '每晚', what: '幸福公寓的房租', sum: mgrHouseBuy.getRentHousePrice() }];
  return mgrNight.hasOwnDoor() ? [] : [{ when: '每晚', what: '宾馆的床', sum: mgrHotel.usualPrice }];
}
/** Next month's rent. None if the player has a better bed and the room is empty. */
function rent(): Dated[] {
  const { mgrRentHouse, mgrGameTimer, mgrNight } = game;
  const id = mgrRentHouse.getRentHoseId();
  if (!id || mgrNight.getHome() !== RENTED) return [];
  const day = mgrGameTimer.getCurDayIndex() + mgrRentHouse.getLeftRentDay();
  return [{ day, what: '下个月房租', sum: mgrRentHouse.getRentConsume(id) }];
}
function loan(): Dated[] {
  const due = game.mgrHouseBuy.getLoanDue();
  if (!due) return [];
  const { sellDayIndex, nextRepayDayIndex, periodPrice: sum, restRepaymentPeriods } = due;
  return [
    sellDayIndex
      ? { day: sellDayIndex, by: '早上前', what: '补房贷', sum }
      : { day: nextRepayDayIndex, by: '晚上', what: `房贷，还剩${restRepaymentPeriods}期`, sum },
  ];
}
const debts = (): Dated[] =>
  game.mgrTask.getDebts().map(({ day, bSoonest, amount: sum, called = '', title = called }) => ({ day, bSoonest, by: '晚上', what: title, sum }));

/** Returns the player's debts and the costs of their lodging, the next ones first. */
export function listToPay(): ToPay[] {
  const { mgrBag, mgrFarmWorker, mgrGameTimer, mgrTask } = game;
  const today = mgrGameTimer.getCurDayIndex();
  const wages = mgrFarmWorker.getTotalWages();
  const overdrawn = Math.ceil(-mgrBag.gold);
  const tell = ({ day, by = '', bSoonest }: Dated) => {
    if (!Number.isFinite(day)) return '改天';
    if (bSoonest) return `最早第${day}天`;
    return by === '晚上' && day === today ? '今晚' : `第${day}天${by}`;
  };
  return [
    ...(overdrawn > 0 ? [{ when: '现在', what: '口袋里倒欠', sum: overdrawn }] : []),
    ...(wages > 0 ? [{ when: '今晚', what: '帮工的工钱', sum: wages }] : []),
    ...beds(),
    ...[...rent(), ...loan(), ...debts()]
      .sort((a, b) => mgrTask.placeOf(a) - mgrTask.placeOf(b))
      .map((due) => ({ when: tell(due), what: due.what, sum: due.sum })),
  ];
}
