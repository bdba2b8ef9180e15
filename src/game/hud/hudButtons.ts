import { AD_EVENT_DB_ID, COP_DB_ID } from '@/cfgIds';
import { isSistersLife, isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import {
  backToTitle,
  breakAway,
  endToday,
  explainBrokenPromise,
  giveUpChallenge,
  mayWait,
  openCloudStorage,
  openGiftCodes,
  tellLicence,
  visitNewYear,
  waitForEvening,
} from './questions';

/** A button on the screen over the town. It opens a dialog or calls `does`. */
export interface HudButton {
  button: string;
  opens?: ViewName;
  does?(): void;
  /** The part of the screen that contains it. Without one the button itself is a part. */
  within?: string;
  context?: object;
  isShown?(): boolean;
  /** Returns the number on its red badge. */
  count?(): number;
  /** Folded away with the other rarely used buttons, unless its sign is shown. */
  bRare?: boolean;
  /** Shakes while its count is above 0. */
  bRings?: true;
  /** A mark on the button: its node, and whether it is shown. */
  sign?: readonly [node: string, isShown: () => boolean];
}

const SPEED = AD_EVENT_DB_ID.kvideo_add_speed_in_town;

/** The licence mark; one channel has its own. */
const isLicenceOf = (bQQ: boolean) => () => Boolean(game.mgrSdk.baseChannelInfo.isShowLicenceInfo) && game.mgrChannel.isChannelQQ() === bQQ;

/** Some buttons appear only after they have been unlocked. */
export const isUnlocked = (button: 'ACHIEVE' | 'LOYALTY' | 'RADIO_STATION'): boolean =>
  game.mgrGame.isShowButton(game.mgrGame.HAVE_CONDITION_BTNS[button]);

export const hudButtons: readonly HudButton[] = [
  { button: 'buttonBag', opens: 'vBagDialog', within: 'nodeRightTopButtons' },
  { button: 'buttonPhone', opens: 'vPhoneDialog' },
  { button: 'buttonMap', opens: 'vSmallMapDialog', within: 'nodeRightTopButtons' },
  { button: 'buttonStopAllDay', does: endToday },
  { button: 'buttonWait', does: waitForEvening, within: 'nodeStates', isShown: mayWait },
  { button: 'buttonTask', opens: 'vTaskDialog', count: () => game.mgrPlot.rewardsInList() },
  { button: 'buttonSetting', opens: 'vSettingDialog', within: 'nodeLeftTopButtons' },
  {
    button: 'buttonAchieve',
    opens: 'vWorkingStageDialog',
    within: 'nodeRightTopButtons',
    isShown: () => isUnlocked('ACHIEVE'),
    count: () => Number(game.mgrAchievement.bUnseen) + game.mgrWorkingStage.getCanReceiveDeedRewardNum(),
  },
  // Opened by a dream in the story.
  {
    button: 'buttonWorkingRoad',
    opens: 'vWorkingRoadDialog',
    within: 'nodeRightTopButtons',
    isShown: () => game.mgrWorkingRoad.isRoadOpen(),
    // Always visible once the player has had that dream.
    get bRare() {
      return !game.mgrWorkingRoad.isEnteredFutrueDream();
    },
    sign: ['nodeFutureTip', () => isSonsLife() && game.mgrWorkingRoad.isShowFutureTip()],
  },
  {
    button: 'buttonBreakPromise',
    does: explainBrokenPromise,
    within: 'nodeRightTopButtons',
    isShown: () => isSonsLife() && game.mgrHouseBuy.isBreakPromise(),
  },
  // Rebuilding the town after the flood: first its houses, then its dining table.
  {
    button: 'buttonRebuildList',
    opens: 'vCataclysm2RebuildingDialog',
    context: { phaseId: 1 },
    within: 'nodeRightTopButtons2',
    isShown: () => game.mgrCataclysm.getCataclysmStage() === 3,
  },
  {
    button: 'buttonFoodAndClothing',
    opens: 'vCataclysm2RebuildingDialog',
    context: { phaseId: 2 },
    within: 'nodeRightTopButtons2',
    isShown: () => game.mgrCataclysm.getCataclysmStage() === 4,
  },
  {
    button: 'buttonMedal',
    opens: 'vCataclysm2PlayMethodDialog',
    within: 'nodeRightTopButtons',
    isShown: () => game.mgrCataclysm.getCataclysmStage() >= 3,
  },
  {
    button: 'buttonAddSpeed',
    opens: 'vAdTownSpeedDialog',
    within: 'nodeRightTopButtons2',
    bRare: true,
    // The pause since the last video may have begun in the other life.
    isShown: () => game.mgrBuff.isShowAddSpeedBtn() && game.mgrAd.isOpenYet(SPEED) && game.mgrAd.getAdEventRemainCd(SPEED) === 0,
  },
  {
    button: 'buttonExpress',
    opens: 'vExpressInfosDialog',
    isShown: () => game.mgrStall.isAppUnlocked(),
    count: () => game.mgrStall.getCanGetedDistrabuteCount(),
    bRings: true,
  },
  {
    button: 'buttonLoyalty',
    opens: 'vLoyaltyDialog',
    within: 'nodeRightButtons',
    isShown: () => isUnlocked('LOYALTY'),
    count: () => Number(game.mgrLoyalty.isHaveLoginReward()),
  },
  {
    button: 'buttonRadioStation',
    get opens() {
      return game.mgrRadioStation.getViewName();
    },
    within: 'nodeBtnRadioStation',
    isShown: () => isUnlocked('RADIO_STATION') && game.mgrRadioStation.isOnAir(),
    count: () => game.mgrRadioStation.getRadionStationNum(),
  },
  {
    button: 'buttonNewYear2024',
    does: visitNewYear,
    within: 'nodeRightButtons',
    isShown: () => game.mgrNewYear2024.isCanShowYear2024Btn(),
    count: () => game.mgrNewYear2024.getRedPointCount(),
  },
  {
    button: 'buttonNewYear2024GalaCountdown',
    opens: 'v2024YearGalaCountdownDialog',
    within: 'nodeRightButtons',
    isShown: () => game.mgrNewYear2024.isCountdownShown(),
  },
  {
    button: 'buttonDragonBoat',
    opens: 'vDragonBoatDialog',
    within: 'nodeRightButtons',
    isShown: () => game.mgrDragonBoat.isOpen(),
    count: () => game.mgrDragonBoat.getRedPointCount(),
  },
  {
    button: 'buttonAnniversary',
    opens: 'vAnniversaryActivityDialog',
    within: 'nodeRightButtons',
    isShown: () => game.mgrAnniversary2023.isButtonShown(),
    count: () => game.mgrAnniversary2023.getRedPointCount(),
  },
  {
    button: 'buttonCurActivity',
    opens: 'vSmallGame01EnterDialog',
    within: 'nodeRightButtons',
    isShown: () => game.mgrSmallGame01.isWindy(),
  },
  // Unfolds the events: see `widgets/activities`.
  {
    button: 'buttonActivity',
    within: 'nodeRightButtons',
    isShown: () => game.mgrGame.getAciveAmount() > 0,
    count: () => (game.mgrNewActivity.wasLookedAt() ? 0 : game.mgrNewActivity.getRedPointCount() + game.mgrNewActivity.getWaitingAmount()),
  },
  {
    button: 'buttonMoreGame',
    opens: 'vWelfareDialog',
    within: 'nodeInviteBtns',
    isShown: () => game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_show_more_game) === 1,
  },
  {
    button: 'buttonGiveUpChallenge',
    does: giveUpChallenge,
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrGameTimer.isInChallenge(),
  },
  { button: 'buttonHome', does: backToTitle, within: 'nodeLeftTopButtons' },
  { button: 'buttonBreakAway', does: breakAway, within: 'nodeLeftTopButtons' },
  { button: 'buttonUpdateNotice', opens: 'vUpdateNoticeDialog', within: 'nodeLeftTopButtons' },
  {
    button: 'buttonCloudStorage',
    does: openCloudStorage,
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrSdk.isSupportCloudStorage(),
  },
  {
    button: 'buttonRecordFile',
    opens: 'vRecordFileDialog',
    within: 'nodeLeftTopButtons',
    isShown: () => !game.mgrSdk.isSupportCloudStorage(),
  },
  {
    button: 'buttonInvite',
    opens: 'vInviteRewardDialog',
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_invite_reward) === 1,
  },
  {
    button: 'buttonFollow',
    opens: 'vFollowDialog',
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrSdk.getCopNumberValueByKey('b_fallow_enable') === 1,
    sign: ['nodeFollowArrow', () => game.mgrSdk.getCopNumberValueByKey('b_fallow_show_arrow') === 1],
  },
  {
    button: 'buttonCoCreate',
    opens: 'vCoCreationIncentivesDialog',
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_open_co_create) === 1 && isSonsLife(),
  },
  {
    button: 'buttonCDK',
    does: openGiftCodes,
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrSdk.getCopNumberValueByKey('b_cdk') === 1 && isSonsLife(),
  },
  {
    button: 'buttonDouyinSide',
    opens: 'vDouyinSideDialog',
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrChannel._isSupportSideBar && game.mgrGame.getDouyinSideState() < 2,
  },
  {
    button: 'buttonShare',
    does: () => game.mgrSdk.openShare(),
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrChannel.canShare(),
  },
  {
    button: 'buttonDesktop',
    does: () => game.mgrSdk.installShortcut(),
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrChannel._isSupportInstallShortcut && !game.mgrChannel.isTakedInstallShortCutReward(),
  },
  {
    button: 'buttonSupperEasy',
    does: () => game.mgrSdk.openMoreWonderful(),
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrChannel._isJumpLeisureEnabled && game.mgrNative.isHtml5Platform(),
  },
  // Settings of the platform.
  {
    button: 'buttonZQ',
    does: () => game.mgrSdk.openAdvancedSetting(),
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrSdk.getCopNumberValueByKey('b_advanced_setting') === 1,
  },
  { button: 'nodeLicenseQQ', does: tellLicence, within: 'nodeLeftTopButtons', isShown: isLicenceOf(true) },
  { button: 'nodelicense', does: tellLicence, within: 'nodeLeftTopButtons', isShown: isLicenceOf(false) },
  {
    button: 'buttonGameBox',
    opens: 'vPreviewGameBoxDialog',
    within: 'nodeLeftTopButtons',
    isShown: () => game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_open_game_box_button) === 1,
  },
  {
    button: 'buttonPersonalInformation',
    get opens() {
      return isSistersLife() ? 'vPersonallnformationDialog2' : 'vPersonallnformationDialog';
    },
    within: 'nodeStates',
  },
  { button: 'buttonPurse', opens: 'vPurseDialog', within: 'nodeStates' },
];

/** Whether the button is shown. `parts`: parts of the screen in the current situation. `bAll`: rarely used buttons are unfolded. */
export const isOffered = ({ button, within, isShown, bRare, sign }: HudButton, parts: ReadonlySet<string>, bAll: boolean): boolean =>
  parts.has(within ?? button) && (isShown?.() ?? true) && (!bRare || bAll || sign?.[1]() === true);
