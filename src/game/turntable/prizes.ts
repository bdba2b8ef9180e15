import { cfg } from '@/cfg';
import { type ItemReason, ITEM_REASON_DB_ID as REASON } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { held } from './mgrTurnTable';

export const REWARD = { fragment: 1, fifty: 2, twenty: 3, sausage: 4, nothing: 5 } as const;
/** Game minutes of one turn. */
export const MINUTES = 5;
const SAUSAGES = 10;
const SAUSAGE = 1007;
const GOLD = ItemConst.ITEM_ID_GOLD;

export interface Prize {
  icon: string;
  /** The picture for the overview of ten prizes, if it isn't `icon`. */
  small?: string;
  name: string;
  desc: string;
  /** Words below the picture in the overview of ten prizes. */
  label: string;
  /** The vehicle that this prize has completed. */
  vehicleId?: number;
}
interface Reasons {
  fragment: ItemReason;
  fifty: ItemReason;
  twenty: ItemReason;
  sausage: ItemReason;
}
export const REASONS = {
  ten: { fragment: REASON.wheelTenFragment, fifty: REASON.wheelTenFifty, twenty: REASON.wheelTenTwenty, sausage: REASON.wheelTenSausage },
  one: { fragment: REASON.wheelOneFragment, fifty: REASON.wheelOneFifty, twenty: REASON.wheelOneTwenty, sausage: REASON.wheelOneSausage },
} as const;

/** Gives the player a prize and returns how to show it. The minutes of the turn pass later, when the dialog is closed. */
export function takePrize(rewardId: number, reasons: Reasons): Prize {
  game.mgrTurnTable.prizeCame();
  game.mgrShift.owe(60 * MINUTES);
  if (rewardId === REWARD.fragment) return takeFragment(reasons.fragment);
  if (rewardId === REWARD.fifty) return takeMoney(50, 'game/turntable/fifty', reasons.fifty);
  if (rewardId === REWARD.twenty) return takeMoney(20, 'game/turntable/twenty', reasons.twenty);
  if (rewardId === REWARD.sausage) return takeSausage(reasons.sausage);
  return { icon: 'game/turntable/thanks', name: '谢谢参与!', desc: '', label: '' };
}

function takeMoney(amount: number, icon: string, reason: ItemReason): Prize {
  game.mgrBag.addItemAmount(GOLD, amount, reason);
  return { icon, name: `${amount}块`, desc: `返还${amount}块`, label: '' };
}

/** Gives a sausage as it is sold today, with its shelf life. */
function takeSausage(reason: ItemReason): Prize {
  const { mgrBag, mgrGameTimer, mgrSuperMarket } = game;
  const { itemIds, durability, ...row } = cfg.get_supermarket_shop_db(SAUSAGES)!;
  const keeps = mgrSuperMarket.isDiscount(SAUSAGES) ? row.discountQualityGuaranteeHours : row.qualityGuaranteeHours;
  for (const [i, [itemId, amount]] of itemIds.entries())
    mgrBag.addItemAmount(itemId, amount, reason, false, {
      price: 1,
      made: mgrGameTimer.getCurDayIndex(),
      keeps: keeps[i],
      durability: durability[i],
    });
  return { icon: cfg.get_item_template_db(SAUSAGE)!.icon, name: '火腿肠', desc: '一根火腿肠', label: 'x1' };
}

/** Gives a part of a vehicle, or points if the player already has it. */
function takeFragment(reason: ItemReason): Prize {
  const { mgrBag, mgrTurnTable } = game;
  const { transformationIntegral: points } = mgrTurnTable;
  const fragmentId = mgrTurnTable.randomSkateFragmentId();
  const inPoints = { small: 'game/turntable/points', label: `x${points}` };
  if (!fragmentId) {
    mgrTurnTable.addTurntableScore(points);
    return { ...inPoints, icon: 'game/turntable/fragment', name: '交通工具碎片', desc: `你已经获得所有特等礼品,自动转换为${points}点转盘积分` };
  }
  const { name, icon, desc } = cfg.get_item_template_db(fragmentId)!;
  if (held(fragmentId) > 0) {
    mgrTurnTable.addTurntableScore(points);
    mgrTurnTable.addRepeatFragmentCount();
    return { ...inPoints, icon, name, desc: `你已经拥有该碎片,自动转换为${points}点转盘积分`, ...assemble() };
  }
  mgrBag.addItemAmount(fragmentId, 1, reason);
  mgrTurnTable.resetRepeatFragmentCount();
  return { icon, name, desc, label: '', ...assemble() };
}

/** Turns complete sets of four parts into vehicles. */
function assemble(): { vehicleId?: number } {
  const { mgrBag, mgrTurnTable, mgrWarehouse2 } = game;
  const whole: [number, boolean][] = [
    [ItemConst.ITEM_ID_PHC, mgrTurnTable.checkCanGetPhc()],
    [ItemConst.ITEM_ID_SKATE, mgrTurnTable.checkCanGetSkate()],
    [ItemConst.ITEM_ID_DPC, mgrTurnTable.checkCanGetDpc()],
  ];
  const built = whole.filter(([, bWhole]) => bWhole).map(([vehicleId]) => vehicleId);
  for (const vehicleId of built) {
    for (const id of mgrTurnTable.getFragmentIds(vehicleId)) {
      const putAway = held(id) - mgrBag.getItemAmount(id);
      if (putAway > 0) mgrWarehouse2.moveItemFromWarehouseToBag(id, putAway, true);
      mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
    }
    mgrBag.addItemAmount(vehicleId, 1, '');
  }
  const vehicleId = built.at(-1);
  return vehicleId === undefined ? {} : { vehicleId };
}
