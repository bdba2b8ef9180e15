import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** Jobs during which the player has to be on foot, and the reason shown. */
const jobs = (): (readonly [boolean, string])[] => [
  [game.mgrSecurityGuard.isWorking(), '正在保安工作中，无法使用车辆'],
  [game.mgrDelivery.isWorking(), '正在外卖工作中，无法使用车辆'],
];
const pastimes = (): (readonly [boolean, string])[] => [
  [game.mgrDigTreasure.digToolId !== 0, '正在挖宝中，无法使用车辆'],
  [game.mgrOutdoorLive.isInOutdoorLive(), '正在直播中，无法使用车辆'],
  [game.mgrLove.isLeafleting(), '正在发传单中，无法使用车辆'],
  [game.mgrSecondHand.isInSecondHand(), '当前正在收售二手物品中，无法使用车辆'],
];
/** Whether the player has begun something that is done on foot. */
export const isAtWork = (): boolean =>
  [...jobs(), ...pastimes()].some(([holds]) => holds) ||
  game.mgrGoSea.isStartedGoSea() ||
  game.mgrPerform.isPerforming() ||
  (GameController.ins?.role?.parts.fishing.canOperateFish() ?? false);

/** Returns why no car can come now; '' if there is no player in the street to tell, null if a car can come. */
export function whyNoCar(): string | null {
  const role = GameController.ins?.role;
  const reasons: readonly (readonly [boolean, string])[] = [
    ...jobs(),
    [role?.parts.fishing.canOperateFish() ?? false, '正在钓鱼中，无法使用车辆'],
    [game.mgrSalvage.isNearRiver(), '正在打捞中，无法使用车辆'],
    ...pastimes(),
    [game.mgrMapBuild.isStayInNewMap(), '依据《永兴城市管理条例》严禁C1以上车辆进入《新区步行街》'],
    [!role, ''],
    [role != null && game.mgrGame.getCurInArea(role) !== undefined, '当前区域无法使用汽车'],
  ];
  return reasons.find(([holds]) => holds)?.[1] ?? null;
}
