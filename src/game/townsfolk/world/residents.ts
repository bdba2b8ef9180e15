import { DailyScene } from '@/world/actors/DailyScene';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

/** So near, one looks at who comes. */
const SEES = 160;

/** Somebody who has his place in the town, and leaves it at his hours. */
class Resident extends NPCBase {
  private readonly words = new PassingWords(this);
  private scene!: DailyScene;

  override loadBaseData(): void {
    super.loadBaseData();
    this.scene = new DailyScene(this, { ...this.position });
  }
  override createAITree(): void {
    this.root = new BTPrioritySelector();
    this.root.setTree(this.scene.branch);
  }
  override updateLazy(): void {
    super.updateLazy();
    if (!this.scene.isOn) this.words.updateDialogue();
    const role = GameController.ins?.role;
    if (role && !this.scene.isOn && Math.abs(role.x - this.x) < SEES && Math.abs(role.y - this.y) < SEES) this.forward(role.x - this.x);
  }
}

// Those with a feature of their own are taken over by it.
const residents = `NPCGuanjia NPCRecycle NPCRecycleWife NPCYiSheng NPCNoodles NPCxiaoye NPCJiqirenXiaoGuang
NPCGongtou NPCBrickWorker1 NPCBrickWorker3 NPCHotel NPCStore NPChunsha NPCBeggar NPCChessCommunicationPart NPCGoBangGenius NPCGodizhulaotou
NPCTony NPCantiquerian NPCDrivingCoach NPCGuDaVuz NPCTingEr NPCqiaoqiyue NPCSinger NPCBadmintonBoy NPCxiaosheng NPCEstateAgency`;
for (const name of residents.split(/\s+/)) NPCBase.allLogisEntitys.registerUntilClaimed(name, Resident);

// Nobody in a world that has just opened has heard who should be elsewhere.
populate('game', () => game.mgrNpcBehavior.executingIds.clear());
