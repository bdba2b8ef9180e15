/*
 * Sends a passenger through the station as a chain of walks: to the door, to the end of the belt
 * if there is a bag, then to the train. The traits are rolled in `begin()` and decide the later
 * branches. Questions by the guard run beside this: `ask()` leads to `search()`, which ends in a
 * goodbye or, for a thief, in `becomeBadGuy()`, which changes the route to a flight. The thief is
 * then either asked again and falls, or gets away, which brings a complaint.
 */
import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';
import { SCALE } from '../GuardShift';
import { SUBWAY_LINE_TYPE } from '../mgrSubway';
import type { SubwayCheckNpcRow } from '../subwayRows';
import type { vSubwayCheckDialog } from '../views/vSubwayCheckDialog';
import { SubwayCheckBox } from './SubwayCheckBox';
import { SubwayCheckNpcBase } from './SubwayCheckNpcBase';

const ST_INIT = 1;
const ST_MOVE_TO_DOOR = 2;
const ST_MOVE_TO_BAGGAGE = 3;
const ST_LEAVE = 4;
const ST_LEAVE_THIEF = 5;
const ST_ARRESTED = 6;

const [HUM_SECONDS, WORDS_SECONDS] = [6, 5] as const;
/** Seconds for which a caught thief lies on the floor. */
const FLOOR_SECONDS = 2;
const ESCAPE_SPEED = 80;
/** Seconds between two spoons that a fleeing thief loses. */
const SPOON = 0.35;

/** An ordinary passenger, or a thief among them. */
export class SubwayCheckNpc extends SubwayCheckNpcBase {
  box: SubwayCheckBox | null = null;
  private fallTime = 0;
  private spoonTime = 0;
  private readonly row: SubwayCheckNpcRow;
  /** Whether the guard has seen the content of the bag. */
  private bOpened = false;

  constructor(npcId: string, panel: vSubwayCheckDialog, layer: Node) {
    super(npcId, panel, layer);
    this.row = cfg.get_subway_check_npc_db(npcId)!;
    this.rgWalking();
    this.rgLeg(ST_INIT, () => this.begin(layer));
    this.rgLeg(ST_MOVE_TO_DOOR, () => this.goToDoor());
    this.rgLeg(ST_MOVE_TO_BAGGAGE, () =>
      this.goTo(panel.getGabbageEndPos(), () => {
        // Works wherever the bag is on the belt: `handOver()` doesn't check whether it has reached
        // the end.
        this.box?.handOver(this);
        this.FSM.setNextState(ST_LEAVE);
      }),
    );
    this.rgLeg(ST_LEAVE, () => this.goAlong(this.leaveBy(this.bWithBag), () => this.isValid && this.getOn()));
    this.rgLeg(ST_LEAVE_THIEF, () => this.goAlong(this.leaveBy(false), () => this.isValid && this.escape()));
    this.FSM.rgState(
      ST_ARRESTED,
      () => this.fall(),
      (dt) => {
        this.fallTime += dt;
        if (this.fallTime >= FLOOR_SECONDS) this.destroy();
      },
      null,
    );
    this.FSM.setNextState(ST_INIT);
  }

  protected moveAnim(): string {
    return this.bShowBad ? 'run2' : this.row.moveAnim;
  }

  // ——— the way to the train

  private begin(layer: Node): void {
    const { warningRatio, badGuyRatio, withBagRatio } = this.row;
    this.bWarning = random() < warningRatio;
    // Only a passenger with a warning can be a thief. With a `warningRatio` of 0.5 and a
    // `badGuyRatio` of 0.4, one in five would be.
    this.bBadGuy = this.bWarning && random() < badGuyRatio;
    this.bWithBag = random() < withBagRatio && !this.bBadGuy;
    this.position = this.panel.getStartPos(SUBWAY_LINE_TYPE.normal);
    // Bags need a gap on the belt: after each comes a passenger without one.
    if (!this.panel.isCanWithBag()) {
      // The last bag has closed the belt for this passenger, who loses the bag but opens the belt
      // for the one after. If everybody wanted a bag, the first, third and fifth would get one.
      this.bWithBag = false;
      this.panel.setCanWithBag(true);
    } else if (this.bWithBag) {
      this.panel.setCanWithBag(false);
      this.box = new SubwayCheckBox(this.panel, layer, this.row.bag);
      this.panel.addBox(this.box);
    }
    this.FSM.setNextState(ST_MOVE_TO_DOOR);
  }
  private goToDoor(): void {
    const { normalWardRatio, normalWards, throwRatio } = this.row;
    if (random() < normalWardRatio) this.showDialogue(randomOne(normalWards) ?? '', HUM_SECONDS);
    this.goTo(this.panel.getDoorPos(SUBWAY_LINE_TYPE.normal), () => {
      // The guard can talk to passengers only from the door on, not while they are still coming
      // in.
      this.bCanChat = true;
      this.FSM.setNextState(this.bWithBag ? ST_MOVE_TO_BAGGAGE : ST_LEAVE);
      if (random() < throwRatio) this.panel.throwProp(this.position);
    });
  }
  /** Called when the passenger reaches the train. A thief who wasn't searched has escaped. */
  private getOn(): void {
    if (this.bBadGuy && !this.bChecked) this.escape();
    else {
      // A thief isn't counted here, because `fall()` counts the caught ones. A passenger who was
      // never searched doesn't count either.
      if (this.bChecked && !this.bBadGuy) this.panel.addDealNpcCount();
      this.destroy();
    }
  }
  private escape(): void {
    this.panel.complain(this.row.fineDesc, this.spineId);
    this.destroy();
  }

  override tryUpate(dt: number): void {
    super.tryUpate(dt);
    this.box?.tryUpate(dt);
    // `fallTime` is 0 until the first update on the floor, so spoons drop only during the flight.
    if (this.isValid && this.bShowBad && this.fallTime === 0) this.loseSpoons(dt);
  }

  // ——— questioning and searching

  protected ask(): void {
    if (this.bShowBad) this.FSM.setNextState(ST_ARRESTED);
    else this.question(this.row.storyId, () => this.search());
  }
  private search(): void {
    game.mgrTask.commitData('MSG_SUBWAY_CHECK_PEOPLE', 1);
    // Set before any story is told: from here on `getOn()` no longer takes a thief for escaped,
    // even if the story isn't finished.
    this.bChecked = true;
    const { warnAbnormalStoryId, warnNormalStoryId, normalStoryId, bagStoryId, impatientStoryId, badGuyWord } = this.row;
    if (this.bBadGuy) {
      this.tell(warnAbnormalStoryId, () => {
        this.becomeBadGuy();
        this.showDialogue(badGuyWord, WORDS_SECONDS);
      });
    } else if (this.bWarning) this.tell(warnNormalStoryId, () => this.lookInBag());
    else if (this.chatCount > 0) this.tell(impatientStoryId, () => this.sayGoodbye());
    else
      this.tell(this.bWithBag ? bagStoryId : normalStoryId, () => {
        // Raised after the first search, so that a second one meets the impatient story and opens
        // no bag.
        this.chatCount++;
        this.findBanned();
        this.sayGoodbye();
      });
  }
  /** Called after a false alarm of the metal detector: the bag can still hold something forbidden. */
  private lookInBag(): void {
    if (!this.bWithBag || !this.row.bBanned || this.bOpened) this.sayGoodbye();
    else
      this.tell(this.row.bagStoryId, () => {
        this.findBanned();
        this.sayGoodbye();
      });
  }
  private sayGoodbye(): void {
    this.showDialogue(randomOne(this.row.checkOverWords) ?? '', WORDS_SECONDS);
  }
  /** Rewards the player for finding a forbidden thing in the bag, once. */
  private findBanned(): void {
    if (!this.bWithBag || !this.row.bBanned || this.bOpened) return;
    this.bOpened = true;
    this.panel.praise(`${this.row.name}的包里，有一样东西不坐地铁。你看出来了。`, this.spineId, this.row.bag);
  }
  becomeBadGuy(): void {
    this.moveSpeed = ESCAPE_SPEED;
    this.bShowBad = true;
    // The facing is remembered before `wear()` and put back after it, so that the thief doesn't
    // turn round when his figure changes.
    const side = this.spine ? Math.sign(this.spine.scaleX) : 1;
    this.wear(SPINE_DB_ID.knpc_07, SCALE);
    if (this.spine) this.spine.scaleX = side * Math.abs(this.spine.scaleX);
    this.changeTitle();
    this.FSM.setNextState(ST_LEAVE_THIEF);
  }
  private fall(): void {
    this.bCanChat = false;
    this.destoryDialogue();
    if (this.spine?.getCurAnimation() !== 'zhifu') this.spine?.play('zhifu', false);
    this.panel.addDealNpcCount();
    this.panel.role.gesture('baoan_zulan', this);
    game.mgrTip.showMsgTip('成功制服一名可疑人员!');
  }
  /** Drops the stolen spoons one by one. */
  private loseSpoons(dt: number): void {
    this.spoonTime += dt;
    // With updates of 0.1 seconds the sum reaches 0.4 on the fourth, a spoon falls and the count
    // starts at 0 again; the surplus isn't carried over.
    if (this.spoonTime < SPOON) return;
    this.spoonTime = 0;
    this.panel.dropSpoon(this.position);
  }

  override destroy(): void {
    // Takes away a bag that is still on the belt. After `handOver()` the box is no longer valid,
    // and `leave()` does nothing.
    if (this.isValid) this.box?.leave();
    super.destroy();
  }
}
