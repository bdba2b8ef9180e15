import { NPCBase } from '@/world/actors/NPCBase';
import { game } from '@/zvframework/game';

/** Keeps a stall in the park and is seen only while it is open. 阿澈 and 小羽 live there and need no class of their own. */
class StallKeeper extends NPCBase {
  override updateInSight(): void {
    if (!this.isResLoaded()) return;
    if (game.mgrAnniversary2023.isStallShowing(this.interactiveName, true)) {
      this.opacity = 255;
      this.showGenerallInteractiveTitle();
    } else {
      this.opacity = 0;
      this.hideInteractiveTitle();
    }
  }
}

const keepers = `NPCFishPark NPCGoBangGeniusPark NPCGodizhulaotouPark NPCSnackPark NPCTreasurePark
NPCChessCommunicationPartPark NPCantiquerianPark`;
for (const name of keepers.split(/\s+/)) NPCBase.registerNpcLogicEntity(name, StallKeeper);
