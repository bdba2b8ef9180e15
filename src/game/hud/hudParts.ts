import { GameController } from '@/world/control/GameController';
import { isSistersLife, isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { isUnlocked } from './hudButtons';

/** In the son's life the flood destroys the fields. After this step the farm's people are back. */
const FARM_IS_BACK = 19_022_103;
const isFarmThere = (): boolean => isSistersLife() || game.mgrCataclysm.getCataclysmStage() < 3 || game.mgrPlot.isTaskFinished(FARM_IS_BACK);

const needsCare = (): boolean => {
  const { mgrFarm } = game;
  return mgrFarm.getDryGridNum() + mgrFarm.getPestGridNum() + mgrFarm.getHarvestGridNum() > 0;
};

/**
 * Views over the town that belong to one situation, such as the farm bar, detectors or a rider's orders. `parts`: parts of the screen in the current
 * situation, from `hudStates`.
 * @piece street
 */
export const hudParts: readonly { view: string; isShown(parts: ReadonlySet<string>): boolean }[] = [
  { view: 'vHudFarm', isShown: (parts) => parts.has('nodeFarm') },
  { view: 'vHudFarmTips', isShown: (parts) => parts.has('nodeStates') && isFarmThere() && needsCare() },
  { view: 'vHudDigTreasure', isShown: (parts) => parts.has('nodeDigTresure') },
  { view: 'vHudDigOre', isShown: (parts) => parts.has('nodeDigOre') },
  { view: 'vHudDigMuseum', isShown: (parts) => parts.has('nodeDigMuseum') },
  { view: 'vGameMuseumShowUi', isShown: (parts) => parts.has('nodeMuseumShowRoot') },
  { view: 'vHudFishChallenge', isShown: () => GameController.ins?.role?.parts.fishing.isInFishChallenge() ?? false },
  // The tip points to the trophy button.
  { view: 'vHudAchievementTip', isShown: (parts) => parts.has('nodeRightTopButtons') && isUnlocked('ACHIEVE') },
  { view: 'vHudNews', isShown: (parts) => parts.has('nodeBtnRadioStation') && isUnlocked('RADIO_STATION') && game.mgrRadioStation.isShowNewsInfor() },
  { view: 'vHudFlyer', isShown: (parts) => parts.has('nodeFlyerAmount') },
  { view: 'vHudSalvage', isShown: (parts) => parts.has('buttonBeginSalvage') },
  { view: 'vHudGoSea', isShown: (parts) => parts.has('nodeGoSeaRoot') },
  { view: 'vParkDecoration', isShown: (parts) => parts.has('nodeParkDecoration') },
  { view: 'vHudCar', isShown: (parts) => parts.has('nodeCarUiRoot') },
  { view: 'vHudRanch', isShown: (parts) => parts.has('nodeRanchRoot') && game.mgrRanch.isRanchAfterCata() },
  { view: 'vGameRaisePigUi', isShown: (parts) => parts.has('nodeRaisePigRoot') },
  { view: 'vHudGala', isShown: (parts) => parts.has('nodeGala') },
  { view: 'vHudGuard', isShown: (parts) => parts.has('nodeSGTask') },
  { view: 'vGameCleanStreetUi', isShown: (parts) => parts.has('nodeCleanStreet') },
  {
    view: 'vHudInfluence',
    isShown: (parts) => parts.has('nodeStates') && isSonsLife() && game.mgrCataclysm.getCataclysmStage() >= 3,
  },
  {
    view: 'vHudSecondHand',
    isShown: (parts) =>
      game.mgrSecondHand.isInSecondHand() &&
      (parts.has('nodeMainTask') || (parts.has('noderockeClickRange') && game.mgrOutdoorLive.isInOutdoorLive())),
  },
  { view: 'vHudWatermark', isShown: () => game.mgrChannel.isWatermarkWanted() },
  { view: 'vHudFloodClock', isShown: () => game.mgrCataclysm2.isInCountDown() },
  { view: 'v2024YearFireworksGameBtns', isShown: (parts) => parts.has('nodeMainTask') && game.mgrNewYear2024.bInAreaFireworks },
  { view: 'vGameShootBalloonUi', isShown: (parts) => parts.has('nodeShootBalloonRoot') },
  { view: 'vHudDinner', isShown: (parts) => parts.has('nodeMainTask') && game.mgrAnniversary2023.timeToDinner() > 0 },
  // Also after the shift: the last deliveries still have to be paid.
  { view: 'vHudDelivery', isShown: (parts) => parts.has('nodeDeliveryNode') || game.mgrDelivery.getAllOrders().length > 0 },
];
