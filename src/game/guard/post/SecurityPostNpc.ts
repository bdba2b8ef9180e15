/*
 * Drives a person who passes the gate, from the draw of their special behaviour to the reward or
 * fine they leave behind. The constructor draws the behaviour; a subclass then calls `dress` and
 * registers its legs of the way, which join the common states for arriving and waiting at a gate.
 * `tryUpate` moves the person and offers the question marker while the guard is near. A question
 * leads to a story, then to the card, whose two callbacks arrest or release. An impostor who
 * reaches the end of the way unarrested is booked as a fine in `finish`.
 */
import { cfg } from '@/cfg';
import type { ItemReason } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { icon } from '@/kit/words';
import { isSistersLife } from '@/world/role/whoseLife';
import { Speaking } from '@/world/stage/Speaking';
import { TapMarker } from '@/world/stage/TapMarker';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { RoundTableProbability, random, randomOne } from '@/zvframework/tools/random';
import { SCALE } from '../GuardShift';
import { Passer, REACH, ST_MOVE } from '../Passer';
import type { SecurityPostNpcRow } from '../postRows';
import type { vSecurityPostDialog } from '../views/vSecurityPostDialog';
import { type SpecialNpcType, special_npc_type } from './special_npc_type';

/** Seconds for which a person's words about a check are shown. */
const WORDS_SECONDS = 5;
const ANGRY_SECONDS = 1.8;
const FADE = 0.3;
/** With each shift of the player, an impostor is this much less likely to give a wrong answer. */
const LESS_BETRAYAL_PER_SHIFT = 0.12;

const ST_INIT = 1;
const ST_WAIT_DOOR_OPEN = 4;

/** Reasons under which the reward or the fine for an arrest is counted. */
export interface ArrestReasons {
  right: ItemReason;
  wrong: ItemReason;
}

/** A person at the gate of 永兴小区, perhaps with a false card. */
export abstract class SecurityPostNpc extends Passer<vSecurityPostDialog> {
  readonly strangeWordInterval = 10;
  readonly strangeWordDuration = 5;
  readonly undercoverRatio = 0.5;
  readonly blackLineRatio = 0.5;
  readonly securityCaptainGoodWords = `${isSistersLife() ? '姑娘' : '小子'}不错啊，尽职尽责继续努力！`;
  readonly securityCaptainBadWords = '你认不到我啊？查证件上瘾了？呆头呆脑！';
  specialType: SpecialNpcType = special_npc_type.normal;
  bBadGuy = false;
  bUndercover = false;
  bBlackLine = false;
  spineId: string;
  protected readonly row: SecurityPostNpcRow;
  /** Whether the person can still be questioned. */
  protected bShowTitle = true;
  private readonly title: TapMarker;
  protected readonly speaking = this.addComponent(Speaking);
  private boredomSpine: Spine | null = null;
  private doorId = 1;
  /**
   * Starts full, so the first words come after 10 seconds. Since they are shown for 5, every round
   * has 5 seconds of silence.
   */
  private restWordTime = this.strangeWordInterval;
  private bArrested = false;
  /** Seconds for which the person still stamps their feet after a wrong arrest. */
  private cross = 0;

  constructor(npcId: string, panel: vSecurityPostDialog, layer: Node) {
    super(npcId, panel, layer);
    this.row = cfg.get_security_post_npc_db(npcId)!;
    this.spineId = npcId;
    this.title = new TapMarker(panel.nodeMarks, '盘问', () => this.ask());
    this.drawSpecial();
  }

  // ——— special behaviour

  private drawSpecial(): void {
    const { specialRatio, specialWeight } = this.row;
    // The person stays ordinary if the draw fails or the gate already has its fill of special
    // people.
    if (random() >= specialRatio || this.panel.isSpecialNpcFull()) return;
    const now = this.panel.getCurSpecialNpcInfo();
    // Keeps the types that this person may have and that are below their limit. A type without a
    // row has limit 0 and drops out.
    const kinds = specialWeight
      .filter(([type]) => this.mayBe(type) && (now[type] ?? 0) < (cfg.get_security_post_special_npc_db(type)?.limitNum ?? 0))
      .map(([type, weight]) => ({ type, weight }));
    const drawn = RoundTableProbability(kinds, 'weight');
    if (!drawn) return;
    this.specialType = drawn.type;
    // Not reached without a special type, so such a person keeps `bBadGuy` false.
    this.bBadGuy = random() < (cfg.get_security_post_special_npc_db(drawn.type)?.ratio ?? 0);
  }
  /**
   * Called while this class is still being constructed, before the fields of a subclass are set,
   * so an override must not read them.
   */
  protected mayBe(type: SpecialNpcType): boolean {
    return type !== special_npc_type.leadDog;
  }
  /** Gives the person the figure and speed of their special behaviour. */
  protected dress(): void {
    const { clothing, captain } = special_npc_type;
    if (this.specialType === clothing) this.spineId = this.row.newSpineId ?? this.spineId;
    this.wear(this.spineId, SCALE);
    // Multiplies the present speed, so `dress` may run only once for each person.
    this.moveSpeed *= cfg.get_security_post_special_npc_db(this.specialType)?.speed ?? 1;
    if (this.specialType !== captain) return;
    this.bUndercover = random() < this.undercoverRatio;
    // A captain can be an impostor only when undercover. With a ratio of 0.4 for impostors and 0.5
    // for undercover, 0.2 of the captains are false.
    this.bBadGuy &&= this.bUndercover;
    this.spine?.trySetSkin(this.bUndercover ? 'normal' : 'normal2');
    // Needs a captain who was released before, as the bad mood refers to being checked again.
    this.bBlackLine = game.mgrSecurityGuard.isreleasedCaption() && random() < this.blackLineRatio;
    if (!this.bBlackLine) return;
    // Borrowed from the pool; `destroy` gives it back.
    this.boredomSpine = game.mgrPool.get('spine', 'bq_xinqing');
    if (!this.boredomSpine) return;
    this.addChild(this.boredomSpine, 10).setPosition(0, 112);
    this.boredomSpine.scale = 0.5;
    this.boredomSpine.play('ty_tf_idle');
  }

  // ——— the way through the gate

  protected moveAnim(): string {
    return this.row.moveAnim;
  }
  /** Registers what all people here do: come, walk, and wait for a gate. `passed`: the state that follows behind the gate. */
  protected rgCommon(first: number, passed: number): void {
    this.FSM.rgState(
      ST_INIT,
      () => {
        this.look(this.x > 0 ? -1 : 1);
        this.FSM.setNextState(first);
      },
      null,
      null,
    );
    this.rgWalking();
    this.FSM.rgState(
      ST_WAIT_DOOR_OPEN,
      () => {
        this.play(this.row.idleAnim);
        MsgHandler.sendMsg('SECURITY_OPEN_DOOR', this.doorId);
      },
      () => this.panel.isNodeDoorOpen(this.doorId) && this.FSM.setNextState(passed),
      null,
    );
    this.FSM.setNextState(ST_INIT);
  }
  /** Registers a part of the person's way. `arrived` is called at its end. */
  protected rgWay(state: number, target: () => Point, arrived: () => void): void {
    // `target` is a function so that its point is drawn when the leg begins. For `chooseDoor` this
    // is also the moment at which the gate is picked.
    this.rgLeg(state, () => this.goTo(target(), arrived));
  }
  protected chooseDoor(side: 0 | 1): Point {
    // Remembered for the whole passage: the wait, the point on the other side and the closing
    // message must all mean the same gate.
    this.doorId = random(1, 2);
    return this.doorPoint(side);
  }
  /** Returns the point before the chosen gate. `side`: 0 on the street, 1 in the compound. */
  protected doorPoint(side: 0 | 1): Point {
    return this.panel.randomGetDoorPos(this.doorId)[side];
  }
  protected closeDoor(): void {
    MsgHandler.sendMsg('SECURITY_CLOSE_DOOR', this.doorId);
  }
  protected waitAtDoor(): void {
    this.FSM.setNextState(ST_WAIT_DOOR_OPEN);
  }
  /** Removes the person, who is out of sight. An impostor whom the guard has missed costs a fine. */
  protected finish(): void {
    if (this.bBadGuy) {
      const { spineId, bUndercover, specialType, npcId } = this;
      game.mgrDirector.openDialog('vSecurityPostNoticeDialog', { spineId, bUndercover, specialType, npcId });
      // Only booked here; the purse is charged at the end of the shift, unlike the fine for a
      // wrong arrest.
      this.panel.addTotalPriceDown(this.pays.notCapturedFine);
    }
    this.destroy();
  }

  protected override get isNear(): boolean {
    return this.getDistance() < REACH;
  }
  get canBeAsked(): boolean {
    return this.bShowTitle && !this.bArrested && this.isNear;
  }
  tryUpate(dt: number): void {
    // The state machine rests while the person is cross, so they stand still and later continue
    // the same leg.
    if (this.cross > 0) this.stamp(dt);
    else this.FSM.update(dt);
    // The update may have ended the person's way and destroyed them, and the marker with them.
    if (!this.isValid) return;
    this.sortIn();
    this.title.follow(this, this.canBeAsked && !this.panel.isHiddenBy(this));
    this.speakOver(this.title.isShown);
    this.mutter(dt);
  }
  /** The person stamps their feet after a wrong arrest, before they walk on. */
  private stamp(dt: number): void {
    this.cross -= dt;
    // The interrupted state is not entered again, so its animation has to be restored here in the
    // last step, when `cross` falls to 0 or below.
    this.play(this.cross > 0 ? 'angry' : this.FSM.curState === ST_MOVE ? this.row.moveAnim : this.row.idleAnim);
  }
  private mutter(dt: number): void {
    const words =
      this.specialType === special_npc_type.strangeWord ? this.row.strangeWords : cfg.get_security_post_special_npc_db(this.specialType)?.words;
    if (!words) return;
    this.restWordTime -= dt;
    if (this.restWordTime > 0) return;
    this.showDialogue(randomOne(words) ?? '', this.strangeWordDuration);
    this.restWordTime = this.strangeWordInterval;
  }

  // ——— questioning and arrest

  protected get pays() {
    return cfg.get_security_post_base_config_db(1)!;
  }
  protected abstract readonly reasons: ArrestReasons;

  protected ask(): void {
    const { storyId, lieStoryId } = this.row;
    this.panel.role.gesture('baoan_zulan', this);
    // After 3 shifts the threshold is 0.36, so an impostor gives the wrong answer with a chance of
    // 0.64. From 9 shifts on it is 1.08, and only the card can give them away.
    const betrays = this.bBadGuy && random() >= LESS_BETRAYAL_PER_SHIFT * game.mgrSecurityGuard.getPostCount();
    game.GameProxy.playStory(betrays ? lieStoryId : storyId, '', [{ content: '没什么' }, { content: '查看证件' }], (option) => {
      // Options count from 1, so 2 is the request to see the card.
      if (option === 2) this.showCard();
    });
  }
  private showCard(): void {
    const { npcId, spineId, bBadGuy, bUndercover, specialType } = this;
    game.mgrDirector.openDialog('vSecurityPostIdCardDialog', {
      npcId,
      spineId,
      bBadGuy,
      bUndercover,
      specialType,
      fArrest: () => this.arrest(),
      fRelease: () => {
        this.tickOff();
        this.release();
      },
    });
  }

  /** Marks the person as checked, so that they can't be questioned again. */
  private tickOff(): void {
    // The person may be gone by the time the card is answered, and a second call would add a
    // second mark.
    if (!this.isValid || !this.bShowTitle) return;
    this.bShowTitle = false;
    this.addChild(icon('check-mark-button', 26).build(), 11).setPosition(0, 122);
  }
  private arrest(): void {
    // An impostor stays valid during the fade, so the flag is what prevents a second reward.
    if (this.bArrested || !this.isValid) return;
    if (this.bBadGuy) this.takeAway();
    else this.complain();
  }
  private takeAway(): void {
    this.bArrested = true;
    // The state machine goes on during the fade. A walking impostor could reach the end of the way
    // and be booked as missed as well.
    this.moveSpeed = 0;
    tween(this as Node)
      .to(FADE, { opacity: 0 })
      .call(() => {
        const reward = this.pays.captureRightAmount;
        this.panel.earn(reward, this.reasons.right, this);
        game.mgrTip.showMsgTip(`恭喜你抓住可疑份子，获得${reward}奖金！`);
        // Bypasses `finish`, which would count the arrested impostor as one who slipped away.
        this.destroy();
      })
      .start();
  }
  private complain(): void {
    const fine = this.pays.captureWrongAmount;
    this.cross = ANGRY_SECONDS;
    // Whoever was accused wrongly counts as checked, so the guard can't question them again.
    this.tickOff();
    this.panel.role.gesture('baoan_sorry', this);
    this.showDialogue(randomOne(this.row.arrestErrorWords) ?? '', WORDS_SECONDS);
    this.panel.fine(fine, this.reasons.wrong, this);
    game.mgrTip.showMsgTip(`你冤枉了好人被投诉，被罚款${fine}！`);
  }
  private release(): void {
    // Only a captain answers a release. The first one praises the guard and is recorded; after
    // that, only one in a bad mood complains, and the others walk on silently.
    if (this.specialType !== special_npc_type.captain || !this.isValid) return;
    const { mgrSecurityGuard } = game;
    if (!mgrSecurityGuard.isreleasedCaption()) {
      this.showDialogue(this.securityCaptainGoodWords, WORDS_SECONDS);
      mgrSecurityGuard.releaseCaption();
    } else if (this.bBlackLine) this.showDialogue(this.securityCaptainBadWords, WORDS_SECONDS);
  }

  override destroy(): void {
    if (!this.isValid) return;
    this.title.remove();
    // Goes back to the pool before the person's node is destroyed, because it is a child of that
    // node.
    if (this.boredomSpine) game.mgrPool.put(this.boredomSpine);
    this.boredomSpine = null;
    this.panel.removeNpc(this.npcId);
    super.destroy();
  }
}
