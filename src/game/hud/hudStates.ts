import { type HudState, trips } from '@/world/trips';
import { game } from '@/zvframework/game';

/** Parts of all ordinary situations. */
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
/** Shown only while the player can send goods. */
const EXPRESS = 'buttonExpress';
/** Hidden during a live stream, which needs that corner of the screen. */
const notOnAir = new Set([EXPRESS, 'nodeBtnRadioStation']);
/** Shown only late in the day. */
const STOP = 'buttonStopAllDay';

/** Parts of each situation: `only` these, or `also` these beside `base`. `onAir`: parts during a live stream. */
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

/** All parts that depend on the situation. */
export const managedParts: ReadonlySet<string> = new Set([
  ...base,
  ...Object.values(table).flatMap(({ only = [], also = [] }) => [...only, ...also]),
]);

const isAllowed = (part: string, onAir: boolean): boolean => {
  if (part === STOP)
    return !onAir && (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1 || game.mgrGameTimer.getHour() > game.mgrDay.BEDTIME);
  return !(onAir && notOnAir.has(part));
};

/** Whether the situation leaves room for other views: some fill the whole screen, and hide even the task card. */
export function hasRoom(state: HudState): boolean {
  const { only, onAir } = table[state];
  return !only || onAir !== undefined || only.includes('nodeMainTask');
}

export function currentState(): HudState {
  if (game.mgrPerform.isPerforming()) return 'bPerforming';
  return game.mgrGuide.isGuiding() ? 'bGuiding' : trips.hudState;
}

/** The visible parts in a situation. A live stream hides most of them. */
export function partsOf(state: HudState): Set<string> {
  const onAir = game.mgrOutdoorLive.isInOutdoorLive();
  const { only, also = [], onAir: onlyOnAir } = table[state];
  const parts = (onAir && onlyOnAir) || only || [...(onAir ? steering : base), ...also];
  return new Set(parts.filter((part) => isAllowed(part, onAir)));
}
