import { cfg } from '@/cfg';
import { isSonsLife } from '@/world/role/whoseLife';
import { GameManager } from '@/zvframework/GameManager';
import { disaster } from './disaster';
import * as news from './flood/news';
import { useSkipTicket } from './flood/skipTicket';
import * as stage from './flood/stage';
import * as storm from './flood/storm';
import * as survey from './flood/survey';
import { tryCompensate_2024_08_02 } from './flood/thanks';
import { newNightmareRecord, reward_state } from './record';
import * as helpers from './sale/helpers';
import { freshSale, settleSale } from './sale/settle';
import * as tickets from './sale/tickets';

/** The stage of the disaster, and what happens before the flood: nightmares, rain and the great sale. The rules are in `flood/` and `sale/`. */
export class mgrCataclysm extends GameManager {
  static override readonly RECORD_KEY = 'mgrCataclysm';
  static readonly reward_state = reward_state;

  static override onLoad(): void {
    mgrCataclysm.loadRecord();
    mgrCataclysm.loadDefault();
  }
  static loadRecord(): void {
    disaster.nightmares = mgrCataclysm.read(newNightmareRecord());
  }
  static loadDefault(): void {
    storm.checkSky();
    survey.layOutSurvey();
    tickets.openFreeSlots();
  }
  static saveRecord(): void {
    mgrCataclysm.save(disaster.nightmares);
  }
  static enterNextDay(): void {
    Object.assign(disaster.nightmares, { randomInviteCount: 0, todayFlashSaleCount: 0 });
    if (isSonsLife()) storm.rollStorm();
    mgrCataclysm.saveRecord();
  }

  static readonly sendTaskMsg = survey.tellSurvey;

  static getCataclysmStage = stage.getCataclysmStage;
  static isParentsLeave = stage.isParentsLeave;
  static readonly tellParentsReturn = stage.tellParentsReturn;
  static readonly isPanic = stage.isPanic;
  static readonly isTownClosed = stage.isTownClosed;
  static _debugEnterStage = stage._debugEnterStage;
  static isRainstorm = storm.isRainstorm;
  static tryRainstorm = storm.tryRainstorm;
  static readonly getCanShowUrgentNews = news.getCanShowUrgentNews;
  static readonly showUrgentNews = news.showUrgentNews;
  static readonly tellUrgentNews = news.tellUrgentNews;
  static readonly useSkipTicket = useSkipTicket;
  static readonly tryCompensate_2024_08_02 = tryCompensate_2024_08_02;

  static readonly getCurNightmareStage = stage.getCurNightmareStage;
  static readonly getRewardState = survey.getRewardState;
  static readonly getStageRewardedNum = survey.getStageRewardedNum;
  static readonly isReceivedAllReward = survey.isReceivedAllReward;
  static readonly submitMaterial = survey.submitMaterial;
  static readonly receiveReward = survey.receiveReward;
  static readonly _debugAddNightmareMaterial = survey._debugAddNightmareMaterial;

  /** Whether the player has read the rules of the great sale. */
  static isOpenExplain(): boolean {
    return disaster.nightmares.bOpenExplain;
  }
  static openExplain(): void {
    disaster.nightmares.bOpenExplain = true;
    mgrCataclysm.saveRecord();
  }
  static get baseConfig() {
    return cfg.get_cataclysm_base_config_db(1)!;
  }
  /** A sale that was interrupted because the page closed is settled at the next start. */
  static readonly freshShift = freshSale;
  static readonly settleShift = settleSale;
  static readonly useFlashSaleCount = tickets.useFlashSaleCount;
  static readonly getRestFlashSaleCount = tickets.getRestFlashSaleCount;
  static readonly tryUnlockFriendSlot = tickets.tryUnlockFriendSlot;
  static readonly isFriendSlotUnlocked = tickets.isFriendSlotUnlocked;
  static readonly getUnlockedFriendSlotNum = tickets.getUnlockedFriendSlotNum;
  static readonly useRandomInviteCount = tickets.useRandomInviteCount;
  static readonly getRestRandomInviteCount = tickets.getRestRandomInviteCount;

  static readonly tryInviteFriend = helpers.tryInviteFriend;
  static readonly isFriendInvited = helpers.isFriendInvited;
  static readonly getInvitedFriendAccountIds = helpers.getInvitedFriendAccountIds;
  static readonly getInvitedFriendInfo = helpers.getInvitedFriendInfo;
  static readonly getAllInviterAccounts = helpers.getAllInviterAccounts;
  static readonly isHaveInviterAccount = helpers.isHaveInviterAccount;
  static readonly isAgreedInviter = helpers.isAgreedInviter;
  static readonly agreeInviter = helpers.agreeInviter;
  static readonly sendBigFlashHelpAward = helpers.sendBigFlashHelpAward;
  static readonly tryGetHelpReward = helpers.tryGetHelpReward;
  static readonly doAddInviter = helpers.doAddInviter;
  static readonly doAddAgreer = helpers.doAddAgreer;
  static readonly doAddBigFlashHelpAward = helpers.doAddBigFlashHelpAward;
}

declare module '@/zvframework/game' {
  interface Game {
    mgrCataclysm: typeof mgrCataclysm;
  }
}
