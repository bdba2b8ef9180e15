import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { freshTrip, settleTrip } from './boat/settle';
import { disaster } from './disaster';
import * as shadows from './farmland/shadows';
import * as submits from './farmland/submits';
import { forTheTable } from './rebuilding/contribution';
import { newFarmlandRecord } from './record';

/** The stage after the rebuilding: fields, boats and subsidies, and the search for two missing women. */
export class mgrCataclysm3 extends GameManager {
  static override readonly RECORD_KEY = 'mgrCataclysm3';

  static override onLoad(): void {
    mgrCataclysm3.loadRecord();
  }
  static loadRecord(): void {
    disaster.farmland = mgrCataclysm3.read(newFarmlandRecord());
  }
  static saveRecord(): void {
    mgrCataclysm3.save(disaster.farmland);
  }
  static get baseConfig() {
    return cfg.get_cataclysm3_base_config_db(1)!;
  }

  static readonly receiveSubsidy = submits.receiveSubsidy;
  static readonly isReceivedSubsidy = submits.isReceivedSubsidy;
  static readonly getCanReceiveSubsidyRewards = submits.getCanReceiveSubsidyRewards;
  static readonly submitMaterial = submits.submitMaterial;
  static readonly isSubSubmitReward = submits.isSubSubmitReward;
  static readonly getSubmitTotalProgress = submits.getSubmitTotalProgress;

  static readonly contributeMoney = forTheTable.contributeMoney;
  static readonly getContributedMoney = forTheTable.getContributedMoney;
  static readonly getMissingMoney = forTheTable.getMissingMoney;
  static readonly calcContributionValue = forTheTable.calcContributionValue;
  static readonly isReceivedContributeReward = forTheTable.isReceivedContributeReward;
  static readonly isUnlockContributeReward = forTheTable.isUnlockContributeReward;
  static readonly tryReceiveContributeReward = forTheTable.tryReceiveContributeReward;

  /** A boat trip that was interrupted because the page closed is settled at the next start. */
  static readonly freshShift = freshTrip;
  static readonly settleShift = settleTrip;
  /** Whether the player has read the rules of fishing from the boat. */
  static isOpenExplain(): boolean {
    return disaster.farmland.bOpenFishingExplain;
  }
  static openExplain(): void {
    disaster.farmland.bOpenFishingExplain = true;
    mgrCataclysm3.saveRecord();
  }

  static readonly isPlayedShadowStory = shadows.isPlayedShadowStory;
  static readonly getNextGuyuyanShadowStoryId = shadows.getNextGuyuyanShadowStoryId;
  static readonly playGuyuyanShadowStoryId = shadows.playGuyuyanShadowStoryId;
  static readonly isPlayedQiyueShadowStory = shadows.isPlayedQiyueShadowStory;
  static readonly getNextQiyueShadowStoryId = shadows.getNextQiyueShadowStoryId;
  static readonly playQiyueShadowStoryId = shadows.playQiyueShadowStoryId;
  static isCanEnterGuyuyanMemory = shadows.isCanEnterGuyuyanMemory;
  static isCanEnterQiyueMemory = shadows.isCanEnterQiyueMemory;
  static readonly isDiaryLeft = shadows.isDiaryLeft;
}

declare module '@/zvframework/game' {
  interface Game {
    mgrCataclysm3: typeof mgrCataclysm3;
  }
}
