/*
 * Runs the flight game as a state machine: start screen, choice of a talent, flight, choice of a
 * route, and end. In flight, each step first updates the role and then scrolls pipes and town past
 * it, while nodeRole keeps its place. The role holds this dialog as its panel, and messages pause
 * the scrolling, resume it or change its speed. Entering the start state clears the last run and
 * builds a new role; a revival goes straight back to flight and keeps role and pipes.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { arcadeGame } from '@/kit/ArcadeGame';
import { picture } from '@/kit/build';
import { isInterrupted } from '@/kit/isInterrupted';
import { spoken } from '@/kit/speech';
import { plainKey } from '@/world/role/steeringKey';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { random, randomOne, shuffle } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { ST_CHOOSE_ROUTE, ST_CHOOSE_TALENT, ST_END, ST_GAMING, ST_START, STATE, TALENT, type TalentId } from '../runner/states';
import { vFlappyBirdPiping } from '../runner/vFlappyBirdPiping';
import { type Sky, vFlappyBirdRole } from '../runner/vFlappyBirdRole';
import type prefab from './vFlappyBirdGameDialog.prefab';

/**
 * x of nodePiping when a run begins. The first pair stands at 0 inside it, so it appears 475 to
 * the right of the middle.
 */
const START_X = 475;
/**
 * From one pair to the next, 245 in all.
 */
const SPACING = 190 + 55;
/** Speed of the town in the background, as a share of the pipes' speed. */
const TOWN_SPEED = 0.4;
/**
 * Must equal the step between the copies of the town in the prefab, or the street would visibly
 * jump when scroll moves it back.
 */
const STREET = 1440;
const HEART = { width: 42, height: 34 } as const;
const POT = 40;
/**
 * Keys are put in lower case before they are compared, so entries here must be in lower case too.
 */
const KEYS = { flap: [' ', 'w', 'arrowup'], down: ['s', 'arrowdown'] } as const;
/**
 * Counted in pairs of pipes: a bird sets out with the pairs whose ids are 10, 21, 32 and so on.
 */
const BIRD_EVERY = 11;
const BIRD_SPEED = 90;
const BIRD_Y = 120;
const BIRD_SAYS = ['你们人类下班真累。', '你扇得太用力了。', '我上班就走这条路。', '翅膀借的？记得还。', '前面那笼是豆沙的。', '你不会是候鸟吧？'];

/** The game 云中飞: the player flies home over the roofs with two fans, through the gaps between towers of steamers. */
export class vFlappyBirdGameDialog extends arcadeGame<typeof prefab>() implements Sky {
  override readonly bPlaysWithSpace = true;
  readonly FSM = new SFSM();
  role!: vFlappyBirdRole;
  talent1: TalentId = TALENT.INVINCIBLE;
  talent2: TalentId = TALENT.CONTROL;
  /**
   * 0 stands for no choice yet in this run. take relies on it to refuse a second talent.
   */
  talent: TalentId | 0 = 0;
  /**
   * Id for the next pair, and so also the number of pairs made in this run.
   */
  pipingId = 0;
  speedLv = 0;
  /**
   * The speed to which the pipes return when a temporary change ends. scroll itself uses speedX.
   */
  pipSpeedX = 0;
  /** Present speed of the pipes, and whether they stand still. */
  private speedX = 0;
  /**
   * Holds back the scrolling but not the role, which fly goes on updating.
   */
  private bPaused = true;
  private heartItems: Node[] = [];
  private potItems: Node[] = [];
  private shownTalent = '';

  constructor(context?: DialogContext) {
    // The flag is written into the caller's own context object when there is one.
    super(Object.assign(context ?? {}, { bImmediately: true }));
    this.bFullScreen = true;
  }
  override onResourceLoaded(): void {
    this.initGame();
  }

  initGame(): void {
    registerTouchHandler(this.nodeTouchAera, (_touch) => this.touchScreen());
    // CONTINUE is not sent by this class, so after a pause the pipes stand still until that
    // message comes from elsewhere.
    MsgHandler.registerListeners(this, {
      MSG_FLAPPYBIRD_CONTINUE: () => (this.bPaused = false),
      MSG_FLAPPYBIRD_PAUSE: () => (this.bPaused = true),
      MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_START: ({ speedX }) => (this.speedX = speedX),
      MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_END: () => (this.speedX = this.pipSpeedX),
      MSG_ON_KEY_DOWN: (key) => this.onKey(plainKey(key.toLowerCase()), true),
      MSG_ON_KEY_UP: (key) => this.onKey(plainKey(key.toLowerCase()), false),
    });
    const { FSM } = this;
    FSM.rgState(ST_START, () => this.enterStart(), null, null);
    FSM.rgState(ST_CHOOSE_TALENT, () => this.enterChooseTalent(), null, null);
    FSM.rgState(
      ST_GAMING,
      () => this.refreshUi(),
      (dt) => this.fly(dt),
      null,
    );
    FSM.rgState(ST_CHOOSE_ROUTE, () => this.enterChooseRoute(), null, null);
    FSM.rgState(ST_END, () => this.enterEnd(), null, null);
    FSM.setNextState(ST_START);
    // Runs the machine once with no time passed, so that the start state can set up the screen and
    // the first role before the first step.
    FSM.update(0);
    for (const [i, light] of [this.nodeLight1, this.nodeLight2, this.nodeLight3].entries()) CustomTween.rotateForever(light.node, 6 + 3 * i);
  }
  protected step(dt: number): void {
    this.FSM.update(dt);
  }
  /**
   * Called on entering every state. It derives what is visible from the current state alone, so
   * panels of the state before need no clearing up of their own.
   */
  private refreshUi(): void {
    const state = this.FSM.getCurState();
    this.nodeStart.active = state === ST_START;
    this.nodeTitle.active = state === ST_START;
    this.nodeChooseTalent.active = state === ST_CHOOSE_TALENT;
    this.nodeChooseRoute.active = state === ST_CHOOSE_ROUTE;
    this.nodeUpperInfo.active = state !== ST_START;
    this.nodeStick.active = true;
  }
  private popIn(node: Node): void {
    // An earlier tween could still be changing the scale, and the two would pull against each
    // other.
    stopTweens(node);
    node.scale = 0;
    tween(node).to(0.15, { scale: 1.2 }).to(0.1, { scale: 1 }).start();
  }

  // ——— touches and keys

  /** Called for each event of a touch, so a finger flaps when it comes down, when it moves, and when it leaves. */
  touchScreen(): void {
    const { role } = this;
    if (this.FSM.getCurState() !== ST_GAMING || isInterrupted(this)) return;
    // While the control talent works, the role is steered with the stick or keys, so a touch must
    // not flap as well.
    if (role.getCurState() === STATE.DIE || role.judgeTalentEffect(TALENT.CONTROL) || !role.bTouchControl) return;
    if (role.bActiveRole) role.moveUp();
    else role.touchActiveRole();
    // The strict comparison matters: false means that a start is waiting for a touch, while any
    // other value, undefined included, leads to a flap.
    if (role.bActiveRoleRoute === false) role.touchActiveRoleRoute();
    else role.moveUp();
    if (role.bActiveRevive === false) role.touchActiveRoleRevive();
    else role.moveUp();
    if (role.talent !== TALENT.TRANSFER) return;
    if (role.bActiveRoleTransfer === false) role.touchActiveRoleTransfer();
    else role.moveUp();
  }
  private onKey(key: string, bDown: boolean): void {
    const bUp = (KEYS.flap as readonly string[]).includes(key);
    if (!bUp && !(KEYS.down as readonly string[]).includes(key)) return;
    // Under the control talent a key acts like the stick, held until it is let go. Without it a
    // flap key counts once as a touch when it goes down, and the down keys do nothing.
    if (this.role.judgeTalentEffect(TALENT.CONTROL)) {
      if (bDown) MsgHandler.sendMsg('MSG_FLAPPYBIRD_ROLE_MOVE', { x: 0, y: bUp ? 1 : -1 });
      else MsgHandler.sendMsg('MSG_FLAPPYBIRD_ROLE_END');
    } else if (bUp && bDown) this.touchScreen();
  }

  // ——— start and choice of a talent

  private enterStart(): void {
    this.refreshUi();
    for (const one of [...this.heartItems, ...this.potItems]) one.destroy();
    this.heartItems = [];
    this.potItems = [];
    // The lists of children are copied first, because destroying a node may change the list being
    // walked.
    for (const one of [...this.nodeRole.children, ...this.nodePiping.children, ...this.nodeBullet.children]) one.destroy();
    this.bPaused = true;
    this.talent = 0;
    this.pipingId = 0;
    this.speedLv = 0;
    // Both speeds begin with the second value of the first row in the config, so a change left
    // over from the last run has no effect.
    this.pipSpeedX = this.speedX = game.mgrFlappyBird.config.pipingSpeedX[0]![1];
    this.nodePiping.x = START_X;
    this.nodeScreenBg.x = -STREET / 2;
    this.nodeInvincibleNum.active = false;
    this.nodeInvincibleTime.active = false;
    this.nodeTalent.active = false;
    this.nodeTransfer.active = false;
    this.nodeRocker.active = false;
    this.nodeLevelUp.active = false;
    this.nodeBird.active = false;
    const role = new vFlappyBirdRole();
    // Panel and nodes are handed over before init, so that init can already use them.
    Object.assign(role, { panel: this, nodeBullet: this.nodeBullet, nodeRocker: this.nodeRocker, nodeTransfer: this.nodeTransfer });
    this.role = role;
    this.nodeRole.addChild(role);
    role.init();
  }
  onTouchButtonStart(): void {
    if (this.FSM.getCurState() === ST_START) this.FSM.setNextState(ST_CHOOSE_TALENT);
  }

  private enterChooseTalent(): void {
    this.refreshUi();
    // Object.values makes a new array, so shuffling it leaves TALENT as it is. The first two then
    // give two different entries, which needs at least two talents.
    const all = Object.values(TALENT);
    shuffle(all);
    const [talent1, talent2] = all as [TalentId, TalentId];
    Object.assign(this, { talent1, talent2 });
    for (const [id, icon, name, desc] of [
      [talent1, this.spriteTalent1, this.labelTalentName1, this.labelTalent1],
      [talent2, this.spriteTalent2, this.labelTalentName2, this.labelTalent2],
    ] as const) {
      const row = cfg.get_flappybird_talent_db(id)!;
      icon.loadSpriteFrameAdaptDouble(row.icon);
      name.string = row.name;
      desc.string = row.desc;
    }
    this.popIn(this.nodeChooseTalent);
  }
  onTouchButtonSelectTalent1(): void {
    this.take(this.talent1);
  }
  onTouchButtonSelectTalent2(): void {
    this.take(this.talent2);
  }
  take(talent: TalentId): void {
    // The second check refuses another tap even while the state is still the choice.
    if (this.FSM.getCurState() !== ST_CHOOSE_TALENT || this.talent) return;
    this.talent = talent;
    this.role.talent = talent;
    this.spriteTalent.loadSpriteFrameAdaptDouble(cfg.get_flappybird_talent_db(talent)!.icon);
    this.nodeTalent.active = true;
    this.FSM.setNextState(ST_GAMING);
  }

  // ——— choice between two routes

  chooseRoute(): void {
    this.FSM.setNextState(ST_CHOOSE_ROUTE);
  }
  private enterChooseRoute(): void {
    // Pipes and town must wait while the player reads. Choosing a route doesn't lift this pause.
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_PAUSE');
    this.refreshUi();
    const row = cfg.get_flappybird_talent_db(this.talent)!;
    this.labelRouteTitle.string = `${row.name}，往哪边长？`;
    this.labelRouteName1.string = row.routeName1;
    this.labelRouteName2.string = row.routeName2;
    this.labelRoute1.string = row.routeDesc1;
    this.labelRoute2.string = row.routeDesc2;
    // The choice appears in the middle of the flight, and a flap mustn't choose anything.
    coverAnswers([this.buttonSelectRoute1.node, this.buttonSelectRoute2.node]);
    this.popIn(this.nodeChooseRoute);
  }
  onTouchButtonSelectRoute1(): void {
    this.takeRoute(1);
  }
  onTouchButtonSelectRoute2(): void {
    this.takeRoute(2);
  }
  takeRoute(route: 1 | 2): void {
    // A role takes one route at most: once its route is above 0, further taps are ignored.
    if (this.FSM.getCurState() !== ST_CHOOSE_ROUTE || this.role.route > 0) return;
    this.role.takeRoute(route);
    this.FSM.setNextState(ST_GAMING);
  }

  // ——— flight and obstacles

  private fly(dt: number): void {
    const { role } = this;
    if (role.getCurState() !== STATE.DIE) role.updateRole(dt);
    // Asked again because updateRole may just have ended the flight. Returning here keeps the
    // pipes still in the frame of the fall.
    if (role.getCurState() === STATE.DIE) {
      this.FSM.setNextState(ST_END);
      return;
    }
    if (role.bActiveRole && !this.bPaused) this.scroll(dt);
    this.showTalent();
  }
  private scroll(dt: number): void {
    // One distance drives both layers: at a speed of 200, a tenth of a second moves the pipes by
    // 20 and the town by 8, which gives depth.
    const way = this.speedX * dt;
    this.nodePiping.x -= way;
    const { nodeScreenBg, nodeBird } = this;
    nodeScreenBg.x -= way * TOWN_SPEED;
    // The strip starts at -720 and goes back by one street once it passes -2160, for example from
    // -2165 to -725. Since the copies are alike, the view stays the same and the street doesn't
    // run out.
    if (nodeScreenBg.x < -1.5 * STREET) nodeScreenBg.x += STREET;
    for (const pair of this.pairs) {
      pair.step(dt);
      // Distance of the pair to the right of the role. With nodePiping at -400, a pair at 245 and
      // the role at -170 it is 15, so the pair is scared; 70 further on it is -55, and the pair is
      // glad.
      const ahead = this.nodePiping.x + pair.x - this.nodeRole.x;
      if (ahead < 100 && ahead > -50) pair.feel('scared');
      else if (ahead <= -50) pair.feel('joy');
    }
    nodeBird.x -= BIRD_SPEED * dt;
  }
  private get pairs(): vFlappyBirdPiping[] {
    // The cast holds as long as nothing but pairs is added to nodePiping. Their order is the order
    // of creation, so the last child is the one farthest right.
    return this.nodePiping.children as vFlappyBirdPiping[];
  }
  /** Keeps as many pairs of pipes as the screen shows, and one that is still to come. */
  checkPipings(): void {
    // At a width of 1024 the edge is 634.5. A new run puts the first pair at 475, which is inside,
    // and the second at 720, which is beyond it, so the loop stops at two.
    const edge = engine.width / 2 + SPACING / 2;
    for (const pair of [...this.pairs]) if (this.nodePiping.x + pair.x < -edge) pair.destroy();
    // An empty list counts as minus infinity, so the first pair is made as well.
    while (this.nodePiping.x + (this.pairs.at(-1)?.x ?? Number.NEGATIVE_INFINITY) < edge) this.createPiping(!this.bPaused);
  }
  createPiping(bMove: boolean): void {
    const { moveYRatio, pipingOffsetY } = game.mgrFlappyBird.config;
    const bMoveY = random() <= moveYRatio;
    const posY = randomOne(pipingOffsetY)! * randomOne([1, -1])!;
    // Later pairs are placed from the last one, which must therefore still exist. The x grows
    // without end inside nodePiping, as that node itself moves left.
    const x = this.pipingId === 0 ? 0 : this.pairs.at(-1)!.x + SPACING;
    this.nodePiping.addChild(new vFlappyBirdPiping({ id: this.pipingId, posY, bMoveY, bMove })).setPosition(x, posY);
    this.pipingId++;
    if (this.pipingId % BIRD_EVERY === 0) this.sendBird();
  }
  /** Lets a bird fly past and say something. */
  private sendBird(): void {
    const { nodeBird } = this;
    // The first child is the picture of the bird from the prefab and has to stay; what follows are
    // the words of its last visit.
    for (const words of nodeBird.children.slice(1)) words.destroy();
    nodeBird.active = true;
    nodeBird.setPosition(engine.width / 2 + 120, BIRD_Y);
    nodeBird.addChild(spoken(randomOne(BIRD_SAYS)!)).setPosition(30, 30);
  }

  // ——— display of hearts, level and talent

  refreshRoleInfo(total: number, left: number, score: number): void {
    const { heartItems, nodeHearts } = this;
    // Hearts are added when the total grows and hidden when it shrinks, so they can be used again.
    // Lost ones stay visible but pale.
    while (heartItems.length < total) heartItems.push(nodeHearts.addChild(picture('icon/red-heart', HEART)));
    for (const [i, heart] of heartItems.entries()) {
      heart.active = i < total;
      // Centres the row: three hearts stand at -42, 0 and 42.
      heart.x = (i - (total - 1) / 2) * HEART.width;
      heart.opacity = i < left ? 255 : 60;
    }
    nodeHearts.setContentSize(total * HEART.width, 36);
    this.labelScore.string = String(score);
  }
  refreshInvincibleNum(charges: number): void {
    const { potItems, nodeInvincibleNum } = this;
    nodeInvincibleNum.active = true;
    while (potItems.length < charges) {
      const pot = nodeInvincibleNum.addChild(picture('icon/cooking', { width: POT, height: POT }));
      // The length is read before the push, so it is the index of the new pot: 20, 62, 104.
      potItems.push(pot.setPosition(POT / 2 + potItems.length * (POT + 2), 0));
    }
    for (const [i, pot] of potItems.entries()) pot.active = i < charges;
  }
  showLevelUp(level: number, bMost: boolean): void {
    this.labelLevelUp.string = bMost ? '升到顶了！' : `${level}级！`;
    this.nodeLevelUp.active = true;
    // A second level within the time of the first would otherwise be hidden early by the first
    // tween.
    stopTweens(this.nodeLevelUp);
    this.nodeLevelUp.scale = 0;
    tween(this.nodeLevelUp)
      .to(0.25, { scale: 1 }, ease.backOut)
      .delay(0.9)
      .to(0.15, { scale: 0 }, ease.backIn)
      .call(() => (this.nodeLevelUp.active = false))
      .start();
    game.mgrSound.play(SOUND.levelUp);
  }
  private showTalent(): void {
    const { role } = this;
    const left = role.talentLeft;
    // null means that the talent has no time to show, while 0 still shows an empty bar.
    this.nodeInvincibleTime.active = left !== null;
    if (left !== null) this.barTalent.progress = Math.max(0, Math.min(1, left));
    const says = `${cfg.get_flappybird_talent_db(this.talent)?.name}${role.talentLv > 0 ? ` ${role.talentLv}级` : ''}`;
    // Runs in each frame of flight, so the label is touched only when its words change.
    if (says !== this.shownTalent) this.labelTalent.string = this.shownTalent = says;
  }

  // ——— end and second chance

  private enterEnd(): void {
    this.refreshUi();
    this.nodeRocker.active = false;
    for (const pair of this.pairs) pair.feel('cross');
    const score = this.role.getScore();
    game.mgrFlappyBird.UploadScore(score);
    // Taken from the role so that the end of the run knows whether the second chance is already
    // used. This state can be entered again after a revival, with the score grown since.
    this.bRevived = this.role.bRevived;
    this.endRun('vFlappyBirdGameEndDialog', score, game.mgrFlappyBird.ticketsFor(score));
    MsgHandler.sendMsg('MSG_FLAPPYBIRD_PAUSE');
  }
  protected override remember(tickets: number): void {
    game.mgrFlappyBird.keepTickets(tickets);
  }
  protected restart(): void {
    this.FSM.setNextState(ST_START);
  }
  protected override revive(): void {
    this.role.reviveRole();
    // Skips the start state, which would clear the pipes and replace the role.
    this.FSM.setNextState(ST_GAMING);
  }
  /** During a run the close button first ends the run, so that its score counts. */
  override onTouchButtonClose(): void {
    // With a score of 0 there is nothing to count, and the dialog closes at once. In the end state
    // too the button simply closes.
    const state = this.FSM.getCurState();
    if ((state === ST_GAMING || state === ST_CHOOSE_ROUTE) && this.role.getScore() > 0) this.FSM.setNextState(ST_END);
    else super.onTouchButtonClose();
  }
}
