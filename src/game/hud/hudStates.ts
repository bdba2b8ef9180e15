import { type HudState, trips } from '@/world/trips';
import { game } from '@/zvframework/game';

/** Part of every ordinary moment. */
const base = [
  'nodeLeftTopButtons',
  'nodeInviteBtns',
  'nodeRightButtons',
  'nodeRightTopButtons',
  'nodeRightTopButtons2',
  'noderockeClickRange',
  'nodeStates',
];
const steering = ['noderockeClickRange'];
/** Only while goods can be sent. */
const EXPRESS = 'buttonExpress';
/** On air the corner belongs to the live. */
const notOnAir = new Set([EXPRESS, 'nodeBtnRadioStation']);
/** Only when the day is nearly done. */
const STOP = 'buttonStopAllDay';

/** What is on the screen beside the base, or instead of it. */
const table: Record<HudState, { only?: readonly string[]; also?: readonly string[]; onAir?: readonly string[] }> = {
  bPerforming: { only: ['nodeSceneTop', 'nodeSceneBottom', 'buttonSkipPerform'] },
  bGuiding: { only: [...steering, 'nodeStates', 'nodeMainTask'] },
  bFishing: { only: [...steering, 'nodeStates', 'nodeLeftTopButtons', 'nodeInviteBtns', 'buttonEndtFish'], onAir: [...steering, 'buttonEndtFish'] },
  bDigOre: { only: [...steering, 'buttonExitDigOre', 'buttonPeachOre', 'nodeDigRestTime', 'nodeDigOre'] },
  bMuseumShow: { only: [...steering, 'nodeMuseumShowRoot'] },
  bAtGala: { only: ['nodeGala'] },
  bInCollapseArea: { only: [...steering, 'nodeStates', 'nodeDigMuseum'] },
  bGoSea: { only: [...steering, 'nodeStates', 'nodeGoSeaRoot'] },
  bDecoratePark: { only: [...steering, 'nodeParkDecoration'] },
  bShooting: { only: [...steering, 'nodeStates', 'nodeShootBalloonRoot'] },
  bCleanStreet: { only: [...steering, 'nodeStates', 'nodeCleanStreet'] },
  bSecurityGuard: { also: ['buttonTask', EXPRESS, 'buttonSGPhone', 'nodeSGTask', 'nodeBtnRadioStation', 'nodeBtnQuickPocket'] },
  bDelivery: { also: ['buttonTask', EXPRESS, 'buttonPhone', 'nodeDeliveryNode', 'nodeBtnRadioStation', 'nodeBtnQuickPocket', STOP] },
  isLeafleting: { also: ['nodeFlyerAmount', 'nodeBtnQuickPocket', STOP] },
  bDriving: { only: ['nodeStates', 'nodeMainTask', 'nodeCarUiRoot', STOP] },
  bDigTreasure: { also: ['nodeDigTresure', 'nodeMainTask', STOP] },
  bNearRiver: { also: ['nodeMainTask', STOP, 'buttonCloseSalvage', 'buttonBeginSalvage', 'nodeBtnQuickPocket'] },
  bStayInFarm: { also: ['nodeFarm', 'nodeFarmOperate', 'nodeMainTask', 'buttonTask', STOP] },
  bStayInRanch: { also: ['nodeRanchRoot', 'nodeMainTask', 'buttonTask', STOP] },
  bRaisePig: { also: ['nodeRaisePigRoot', 'nodeMainTask', 'buttonTask'] },
  bDefault: { also: ['buttonTask', EXPRESS, 'buttonPhone', 'nodeMainTask', 'nodeBtnRadioStation', 'nodeBtnQuickPocket', STOP], onAir: steering },
};

/** Every part that comes and goes with the situation; all others keep their state. */
export const managedParts: ReadonlySet<string> = new Set([
  ...base,
  ...Object.values(table).flatMap(({ only = [], also = [] }) => [...only, ...also]),
]);

const isAllowed = (part: string, onAir: boolean): boolean => {
  if (part === STOP)
    return !onAir && (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1 || game.mgrGameTimer.getHour() > game.mgrDay.BEDTIME);
  return !(onAir && notOnAir.has(part));
};

/** Whether there is room for more: the buttons of some outings stand all over the screen, and not even the task card is there. */
export function hasRoom(state: HudState): boolean {
  const { only, onAir } = table[state];
  return !only || onAir !== undefined || only.includes('nodeMainTask');
}

export function currentState(): HudState {
  if (game.mgrPerform.isPerforming()) return 'bPerforming';
  return game.mgrGuide.isGuiding() ? 'bGuiding' : trips.hudState;
}

/** What is to be seen in a situation. Whoever is on air has the screen nearly for himself. */
export function partsOf(state: HudState): Set<string> {
  const onAir = game.mgrOutdoorLive.isInOutdoorLive();
  const { only, also = [], onAir: onlyOnAir } = table[state];
  const parts = (onAir && onlyOnAir) || only || [...(onAir ? steering : base), ...also];
  return new Set(parts.filter((part) => isAllowed(part, onAir)));
}
