/*
 * Runs the saw scene as a state machine that a 0.1 second loop advances together with the
 * commentators. After a tap on a stone the states go from chooseStone through cutStone and result
 * to show, and clearing the bench leads back to chooseStone. While a stone lies on the bench,
 * stoneUuid names it; the cut hands that number to jadeUuid and keeps the stone's old data in
 * lastCut. From these two, fillPanel works out prices, bill and rating, which reveal then uncovers
 * step by step. The result dialog must close before the buttons for keeping, selling or throwing
 * away appear.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { padded } from '@/kit/list';
import { watchPurse } from '@/kit/purse';
import { color } from '@/kit/style';
import { takeTime } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND, tone } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { billOf, showEffects } from '../bill';
import { Commentators, type Scene } from '../Commentators';
import { Lamp } from '../Lamp';
import { gradeOf, type RawStoneThing } from '../mgrGambleStones';
import { showHeldStone } from '../showStone';
import type prefab from './vGambleStoneCutDialog.prefab';
import type { vGambleStoneCutItem } from './vGambleStoneCutItem';
import { vGambleStoneJade } from './vGambleStoneJade';

export const GAMBLE_STONE_CUT_STATE = { roleEnter: 1, chooseStone: 2, cutStone: 3, result: 4, show: 5 } as const;
const STATE = GAMBLE_STONE_CUT_STATE;
/**
 * Seconds between two calls of refresh, so timed events in the states are accurate to about a
 * tenth of a second.
 */
const EVERY = 0.1;
/**
 * Seconds the saw runs before the stone opens.
 */
const CUT = 2;
const CELLS = 8;
/**
 * Game time in seconds for one cut: 600 / 60 gives the 10 minutes passed to takeTime and named in
 * the tip.
 */
const CUT_TIME = 600;
/**
 * Share of a loss that the video pays back.
 */
const BACK = 0.75;
const VIDEO = AD_EVENT_DB_ID.kvideo_stone_to_save;
const GOLD = ItemConst.ITEM_ID_GOLD;
/** Seconds: silence after the saw, time until the first line of the bill, and from one line to the next. */
const [SILENCE, BILL, LINE] = [0.5, 1, 0.24];
/**
 * Tint of the rays; lightWall blends them additively, so it brightens the wall behind instead of
 * covering it.
 */
const GLOW = 0x8fd8a8;
/** Where the two halves of a stone fall. */
const APART = [
  { x: -88, angle: 15 },
  { x: 92, angle: -14 },
] as const;
const HALF = { width: 190, height: 174 } as const;

/** The saw: the player chooses a raw stone, cuts it, and keeps, sells or throws away the result. Two old men comment on it. */
export class vGambleStoneCutDialog extends dialog<typeof prefab>() {
  private readonly fsm = new SFSM();
  /**
   * Uuid of the stone on the bench, 0 when none is chosen.
   */
  private stoneUuid = 0;
  /** The last stone, as it was before it was cut. */
  private lastCut: RawStoneThing | undefined;
  /**
   * Uuid of the last cut stone, which its jade shares. It is set for an empty stone too, so
   * getJadeByUid has to decide whether there is a jade.
   */
  private jadeUuid = 0;
  /**
   * Both prices are set by fillPanel; offer and the refund read them, so the panel must be filled
   * first.
   */
  private buyPrice = 0;
  private finalPrice = 0;
  /**
   * True while the halves leave the bench. The state is still show during that time, so this flag
   * is what stops a second tap from selling or throwing again.
   */
  private bFlying = false;
  /**
   * Seconds since the saw started or the stone opened. The entry steps of both timed states must
   * set it to 0, because the timed wrapper only adds to it.
   */
  private stateTime = 0;
  private men!: Commentators;
  private jadePicture!: vGambleStoneJade;
  /**
   * Gold promised in the last refund prompt; 0 means that nothing is owed.
   */
  private saved = 0;
  private lamp!: Lamp;

  /**
   * The order matters: the cell renderer and the jade picture must exist before the first state
   * fills the list and fillPanel draws the result. The closing refresh(0) runs one pass at once,
   * instead of waiting for the first tick of the loop.
   */
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.figureRole.show(game.mgrGameRole.figure, 'idle');
    this.men = new Commentators(
      [
        { id: 'NPCGodizhulaotou', figure: this.figureGe, bubble: this.nodeSaysGe, speaker: 1 },
        { id: 'NPCantiquerian', figure: this.figureBai, bubble: this.nodeSaysBai, speaker: 2 },
      ],
      () => this.getScene(),
    );
    this.lamp = new Lamp(this.buttonTorch, this.nodeBeam, () => this.men.excite());
    this.jadePicture = this.nodeJade.addChild(new vGambleStoneJade());
    this.jadePicture.fillTargetSize(92, 76);
    this.lightWall();
    this.nodeStones.setCells('vGambleStoneCutItem', (cell: vGambleStoneCutItem, uuid: number) => {
      cell.context.fOnClick = (chosen, from) => this.choose(chosen, from);
      cell.fillData(uuid, this.stoneUuid);
    });
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.giveBack(),
    });
    this.buildStates();
    this.fillPanel();
    watchPurse(this.labelMoney);
    this.refresh(0);
    Timer.callLoop(EVERY, () => this.refresh(EVERY), this);
  }

  /** Limits the glow of a jade to the wall, so that it doesn't cover the floor. */
  private lightWall(): void {
    // The clip reaches from x -720 to 720 and from y -114 to 326.
    this.nodeLight.clip = { x: -720, y: -114, width: 1440, height: 440 };
    this.nodeRays.scale = 4.6;
    this.nodeRays.opacity = 120;
    this.nodeRays.walk((node) => {
      const sprite = node.getComponent(Sprite);
      if (!sprite) return;
      sprite.material = 'add';
      node.color = GLOW;
    });
    CustomTween.rotateForever(this.nodeRays, 24);
  }
  /**
   * Registers for each state what runs on entry, on every tick and on leaving. The timed states
   * move on by the clock, the others wait for a tap or for a dialog to close.
   */
  private buildStates(): void {
    const { fsm } = this;
    // Wraps a tick so that it gets the state's time after and before the step. With both values
    // reveal can tell which moments were passed in this tick.
    const timed = (execute: (time: number, before: number) => void) => (dt: number) => {
      const before = this.stateTime;
      this.stateTime += dt;
      execute(this.stateTime, before);
    };
    fsm.rgState(STATE.roleEnter, null, null, null);
    fsm.rgState(STATE.chooseStone, () => this.waitForStone(), null, null);
    fsm.rgState(
      STATE.cutStone,
      () => this.startSaw(),
      timed((time) => time >= CUT && fsm.setNextState(STATE.result)),
      () => this.saw.play('idle'),
    );
    fsm.rgState(
      STATE.result,
      () => this.openStone(),
      timed((time, before) => this.reveal(time, before)),
      null,
    );
    fsm.rgState(STATE.show, () => this.offer(), null, null);
    fsm.setNextState(STATE.chooseStone);
  }

  /**
   * The state machine goes first, so that a scene the commentators ask for during their tick
   * matches the state after this step.
   */
  private refresh(dt: number): void {
    this.fsm.update(dt);
    this.men.tick(dt);
  }
  /**
   * Reads the requested state, not the one still running. A tap that has asked for cutStone thus
   * blocks choose at once, even before the next tick makes the change.
   */
  private get state(): number {
    return this.fsm.getNextState();
  }
  /**
   * Shows exactly the named buttons and hides the rest, so a call without arguments hides all
   * five. The torch goes with the cut button, since it needs a stone on the bench. The shop button
   * is separate and is set by waitForStone.
   */
  private showButtons(...shown: ('buttonCut' | 'buttonRecevie' | 'buttonSell' | 'buttonThrow' | 'buttonToSave')[]): void {
    this.buttonTorch.node.active = shown.includes('buttonCut');
    for (const button of ['buttonCut', 'buttonRecevie', 'buttonSell', 'buttonThrow', 'buttonToSave'] as const)
      this[button].node.active = shown.includes(button);
  }

  // ——— choosing

  private waitForStone(): void {
    // After a sale or a throw, clearTable has already dropped lastCut, so showTarget below leaves
    // the bench empty.
    this.nodeLight.active = this.nodeBag.active = false;
    this.figureRole.show(game.mgrGameRole.figure, 'idle');
    this.fillList();
    this.showTarget();
    this.showButtons();
    const bStones = game.mgrGambleStones.getAllStones().length > 0;
    this.nodeHint.active = true;
    this.labelHint.string = bStones ? '点一块石头，放上来。' : '石头切完了，解说还没完。';
    this.buttonShop.node.active = !bStones;
  }
  /**
   * Fills spare places with uuid 0, which a cell shows as an empty place.
   */
  private fillList(): void {
    const stones = game.mgrGambleStones.getAllStones().map(({ param }) => param.uuid);
    this.nodeStones.setDatas(padded(stones, CELLS, 0));
  }
  private choose(uuid: number, cell: vGambleStoneCutItem): void {
    if (this.state !== STATE.chooseStone) {
      console.log('cur state:', this.state);
      return;
    }
    // The stone is looked up before anything changes, so an unknown uuid or a second tap on the
    // chosen stone leaves the bench as it is.
    const kind = cfg.get_gamble_raw_stone_db(game.mgrGambleStones.getStoneByStoneId(uuid)?.param.stoneId ?? 0);
    if (!kind || uuid === this.stoneUuid) return;
    this.stoneUuid = uuid;
    this.nodeHint.active = false;
    // The cells compare their uuid with stoneUuid, so it has to be set before this redraw moves
    // the selection frame.
    this.nodeStones.refreshActiveCells();
    this.showTarget();
    this.showButtons('buttonCut');
    this.figureRole.show(game.mgrGameRole.figure, 'think');
    // Odd and even uuids address different commentators: 7 passes 0, 8 passes 1.
    this.men.excite(uuid % 2 ? 0 : 1);
    // A cell whose resources are not loaded gives null; the stone then simply lies on the bench
    // without a flight.
    const from = cell.getSpriteNode();
    if (from) this.jump(kind.icon, from);
  }
  /** Lets the stone fly from the list to the bench, where it appears when it has landed. */
  private jump(icon: string, from: Node): void {
    const { node } = this.spriteStone;
    const flying = this.nodeTarget.addChild(picture(icon, { width: node.width, height: node.height }));
    // The cell and the bench have different parents, so the start point is converted through world
    // coordinates.
    flying.position = this.nodeTarget.toLocal(from.toWorld());
    flying.scale = 0.4;
    // The real stone is already in place but stays invisible until its flying copy lands, or two
    // stones would be seen.
    node.opacity = 0;
    tween(flying)
      .parallel(tween(flying).jump(0.3, { x: node.x, y: node.y }, 100), tween(flying).to(0.3, { scale: 1 }))
      .call(() => {
        node.opacity = 255;
        CustomTween.shake(this.nodeTarget);
      })
      .removeSelf()
      .start();
  }
  /** Shows the chosen stone, or else the halves of the last one. */
  private showTarget(): void {
    const { mgrGambleStones } = game;
    const stone = mgrGambleStones.getStoneByStoneId(this.stoneUuid);
    // Stone and halves exclude each other. After a cut stoneUuid is 0, so the same call that laid
    // the stone now brings up the halves.
    this.nodeTarget.active = stone !== undefined;
    this.nodeHalves.active = stone === undefined;
    if (stone) this.layStone(stone);
    else this.showHalves();
  }
  /** Lays the stone below the torch. */
  private layStone(stone: RawStoneThing): void {
    const { stoneId, stone_jadePointIds: jadePointIds, stone_jadeite: jadeite } = stone.param;
    showHeldStone(this.spriteStone, stone);
    const skin = this.spriteStone.node.getChildByName('skin');
    if (skin) this.lamp.lay(skin, { stoneId, jadePointIds, jadeite });
  }
  /**
   * Rebuilds both halves from lastCut and jadeUuid. An empty stone gets the plain cut face of its
   * kind, a jade its own picture.
   */
  private showHalves(): void {
    this.nodeHalves.removeAllChildren();
    const { lastCut, jadeUuid } = this;
    if (!lastCut) return;
    const bJade = game.mgrGambleStones.getJadeByUid(jadeUuid) !== undefined;
    for (const { x, angle } of APART) {
      const side = this.nodeHalves.addChild(picture(''));
      side.setPosition(x, 0);
      side.angle = angle;
      // Mirrors the right half, so that the two faces look like the two sides of one cut.
      side.scaleX = x < 0 ? 1 : -1;
      const half = side.addChild(new vGambleStoneJade());
      half.fillTargetSize(HALF.width, HALF.height);
      if (bJade) half.fillJade(jadeUuid);
      else half.fillEmptyStone(lastCut.param.stoneId);
    }
  }

  // ——— the saw

  private startSaw(): void {
    this.stateTime = 0;
    this.showButtons();
    this.saw.play('cut');
    game.mgrSound.play(SOUND.stoneSaw);
    this.men.excite();
    this.figureRole.show(game.mgrGameRole.figure, 'hurt');
  }
  /** Cuts the stone. Its jade belongs to the player at once, even before it is shown. */
  private openStone(): void {
    const { mgrGambleStones, mgrGameTimer, mgrTip } = game;
    this.stateTime = 0;
    // The uuid must be copied before stoneUuid is cleared two lines below, or the jade could no
    // longer be found.
    this.jadeUuid = this.stoneUuid;
    this.lastCut = mgrGambleStones.tryDoCutStone(this.stoneUuid);
    this.stoneUuid = 0;
    this.saw.cloud();
    this.figureRole.show(game.mgrGameRole.figure, 'idle');
    this.fillList();
    // Without a cut stone there is nothing to reveal, so the scene returns to choosing and no time
    // is charged.
    if (!this.lastCut) {
      this.fsm.setNextState(STATE.chooseStone);
      return;
    }
    // fillPanel decides which bill lines are active; hideLines, and later reveal, go by that, so
    // it has to come first.
    this.fillPanel();
    this.hideLines();
    this.showTarget();
    // Pushes the halves together and hides them: x -88 becomes about -21, 92 about 22. fallApart
    // later moves them out to their places in APART.
    for (const side of this.nodeHalves.children) Object.assign(side, { x: side.x * 0.24, angle: 0, opacity: 0 });
    if (mgrGameTimer.isPauseTime()) return;
    mgrTip.showMsgTip('消耗时间10分钟!');
    mgrGameTimer.trySkipTime(CUT_TIME);
  }
  /**
   * The bill lines in the order in which they appear: base price, the active effect lines, final
   * price. An empty stone has nodeNoEffect among them.
   */
  private get lines(): Node[] {
    const effects = [this.nodeEffect1, this.nodeEffect2, this.nodeEffect3, this.nodeNoEffect].filter(({ active }) => active);
    return [this.labelBasePrice.node, ...effects, this.labelFinalPrice.node];
  }
  /**
   * Hides by opacity and leaves active alone, because the lines getter filters by active and would
   * lose hidden effect lines.
   */
  private hideLines(): void {
    for (const node of [this.labelBreed.node, this.labelColor.node, this.nodeJade, this.spriteRate.node, ...this.lines]) node.opacity = 0;
  }
  /**
   * Plays the timeline of the result. With two effects there are 4 lines, at 1, 1.24, 1.48 and
   * 1.72 seconds; the badge follows at 1 + 4 × 0.24 + 0.15 = 2.11 and the result dialog at 3.01.
   */
  private reveal(time: number, before: number): void {
    // True in the one tick that passes the moment: for 0.5, a step from 0.45 to 0.55 counts and
    // the next one doesn't. A moment of 0 would not fire, as the first step starts at 0.
    const comes = (at: number): boolean => before < at && time >= at;
    const { lines } = this;
    const stamp = BILL + lines.length * LINE + 0.15;
    if (comes(SILENCE)) this.fallApart();
    for (const [i, node] of lines.entries()) {
      if (!comes(BILL + i * LINE)) continue;
      node.opacity = 255;
      CustomTween.callOut(node);
      game.mgrSound.play(tone(SOUND.trolley, i));
    }
    if (comes(stamp) && this.spriteRate.node.active) {
      game.mgrSound.play(SOUND.stoneBadge);
      CustomTween.stamp(this.spriteRate.node, undefined, 4);
    }
    if (comes(stamp + 0.9)) this.notice();
  }
  /**
   * Opens the halves after the silence and shows breed, colour and jade picture; light, sound and
   * mood depend on whether a jade was inside.
   */
  private fallApart(): void {
    const bJade = game.mgrGambleStones.getJadeByUid(this.jadeUuid) !== undefined;
    game.mgrSound.play(bJade ? SOUND.stoneJade : SOUND.stoneEmpty);
    this.nodeLight.active = bJade;
    for (const node of [this.labelBreed.node, this.labelColor.node, this.nodeJade]) node.opacity = 255;
    for (const [i, side] of this.nodeHalves.children.entries()) {
      side.opacity = 255;
      // The children were added in the order of APART, so index i finds the place of the same
      // half.
      tween(side).to(0.4, APART[i]!, ease.backOut).start();
    }
    this.figureRole.show(game.mgrGameRole.figure, bJade ? 'happy' : 'sad');
    this.men.excite(bJade ? 0 : 1);
  }
  private notice(): void {
    if (game.mgrZevEduRovAdido.isOnTrialStone()) game.mgrZevEduRovAdido.finishOnTrialTag();
    // lastCut is set here: openStone leaves the result state without it, and clearTable drops it
    // only after show.
    const { stoneId, uuid: uid, price: buyPrice } = this.lastCut!.param;
    // The callback can come after this dialog is gone, hence the check of isValid before the state
    // changes.
    const fOnDialogClose = () => this.isValid && this.fsm.setNextState(STATE.show);
    game.mgrDirector.openDialog('vGambleStoneCutResultDialog', { stoneId, uid, buyPrice, fOnDialogClose });
  }

  // ——— value, and the commentators' scene

  private fillPanel(): void {
    const { lastCut } = this;
    const { mgrGambleStones } = game;
    const jade = mgrGambleStones.getJadeByUid(this.jadeUuid);
    const bill = jade && billOf(jade);
    // What the player paid is read from the jade if there is one, else from the cut stone, and is
    // rounded for display and for the refund.
    this.buyPrice = Math.round(jade ? (jade.param.jadeite_buyPrice ?? 0) : (lastCut?.param.price ?? 0));
    this.finalPrice = bill?.price ?? 0;
    this.jadePicture.active = lastCut !== undefined;
    this.nodeUnknown.active = lastCut === undefined;
    const show = (breed: string, colour: string, weight: string, base: string, buy: string, final: string): void => {
      this.labelBreed.string = breed;
      this.labelColor.string = colour;
      this.labelWeight.string = weight;
      this.labelBasePrice.string = base;
      this.labelBuyPrice.string = buy;
      this.labelFinalPrice.string = final;
    };
    showEffects(this, bill?.effects ?? [], color.tomatoDark);
    this.nodeNoEffect.active = lastCut !== undefined && !jade;
    const buy = String(this.buyPrice);
    if (jade && bill) {
      const { jadeite_typeId: typeId, jadeite_colorId: colorId, weight } = jade.param;
      const breed = cfg.get_gamble_jade_type_db(typeId)?.name ?? '';
      const colour = cfg.get_gamble_jade_effect_db(colorId)?.name ?? '';
      show(breed, colour, `${weight.toFixed(1)}kg`, String(bill.base), buy, String(bill.price));
      this.jadePicture.fillJade(this.jadeUuid);
    } else if (lastCut) {
      show('普通石头', '无', `${lastCut.param.weight.toFixed(1)}kg`, '0', buy, '0');
      this.jadePicture.fillEmptyStone(lastCut.param.stoneId);
    } else show('???', '???', '???', '???', '???', '???');
    const rates = cfg.get_gamble_jade_rate_db_map();
    // Gain as a share of the cost: bought for 200 and worth 260 gives 0.3. A cost of 0 passes NaN,
    // since there is nothing to divide by.
    const ratio = this.buyPrice === 0 ? Number.NaN : (this.finalPrice - this.buyPrice) / this.buyPrice;
    // An empty stone has no ratio to grade and gets row 1; before any cut there is no badge.
    const rate = jade ? gradeOf(rates, ratio) : lastCut ? cfg.get_gamble_jade_rate_db(1) : null;
    this.spriteRate.node.active = Boolean(rate);
    if (rate) this.spriteRate.loadSpriteFrameAdaptDouble(rate.icon);
  }

  /**
   * Describes the moment for the commentators: 1 is an empty bench, 2 a chosen stone with its
   * marks, 3 the running saw, 4 the open stone. It uses the current state, not the requested one.
   */
  private getScene(): Scene | null {
    const { mgrGambleStones } = game;
    const { config } = mgrGambleStones;
    const state = this.fsm.getCurState();
    if (state === STATE.chooseStone) {
      const stone = mgrGambleStones.getStoneByStoneId(this.stoneUuid)?.param;
      if (!stone) return { type: 1, marks: [] };
      // A crack is stored as a flag apart from the defects, so its id from the config is appended
      // to them.
      return { type: 2, marks: [...stone.stone_defectIds, ...(stone.stone_bHaveCrack ? [config.crackDefectId] : [])] };
    }
    if (state === STATE.cutStone) return { type: 3, marks: [] };
    // The commentators are silent until the stone lies open.
    if (state !== STATE.show && (state !== STATE.result || this.stateTime < SILENCE)) return null;
    // Taken from the stone's old data and not from the bag, so the scene stays the same while a
    // sold jade flies off.
    const jade = this.lastCut?.param.stone_jadeite;
    const marks = jade ? [jade.crackId, jade.colourId, jade.bHaveCotton ? config.cottonEffectId : 0] : [];
    // An id of 0 means that the feature is absent: [5, 0, 0] leaves [5].
    return { type: 4, marks: marks.filter((id) => id !== 0) };
  }

  // ——— selling, keeping and throwing away

  private offer(): void {
    this.men.applaud();
    game.mgrSound.play(SOUND.galaClap);
    // The refund is offered only after a real loss and when the video can be triggered now.
    const bSave = this.buyPrice - this.finalPrice > 0 && game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    const bJade = game.mgrGambleStones.getJadeByUid(this.jadeUuid) !== undefined;
    this.showButtons(
      ...(bJade ? (['buttonRecevie', 'buttonSell'] as const) : (['buttonThrow'] as const)),
      ...(bSave ? (['buttonToSave'] as const) : []),
    );
  }
  onTouchButtonTorch(touch: Touch): void {
    this.lamp.carry(touch);
  }
  onTouchButtonCut(): void {
    if (!this.stoneUuid || this.state !== STATE.chooseStone) return;
    // The cut starts in the callback of takeTime, not with the tap. While the game clock is paused
    // it costs 0 minutes.
    takeTime({ minutes: game.mgrGameTimer.isPauseTime() ? 0 : CUT_TIME / 60, price: 0 }, () => this.fsm.setNextState(STATE.cutStone));
  }
  /**
   * The jade has been the player's since openStone, so this only plays the flight into the bag and
   * clears the bench.
   */
  onTouchButtonRecevie(): void {
    if (this.bFlying || this.state !== STATE.show) return;
    this.showButtons();
    this.nodeBag.active = true;
    const goal = this.nodeHalves.toLocal(this.nodeBag.toWorld());
    // The factor keeps the mirroring: scaleX goes from 1 to 0.3 and from -1 to -0.3.
    for (const half of this.nodeHalves.children)
      tween(half)
        .parallel(tween(half).jump(0.5, goal, 100), tween(half).to(0.5, { scaleX: 0.3 * half.scaleX, scaleY: 0.3 }))
        .set({ active: false })
        .start();
    game.mgrTip.showMsgTip(`${this.labelBreed.string}收进背包了`);
    this.clearTable(0.5);
  }
  onTouchButtonSell(): void {
    if (this.state !== STATE.show || this.bFlying) return;
    this.showButtons();
    // The sale needs jadeUuid, which clearTable resets; if it is refused, nothing flies away and
    // the bench isn't cleared.
    if (!game.mgrGambleStones.tryDoSellJadeByUid(this.jadeUuid)) return;
    game.mgrTip.showMsgTip('成功出售翡翠');
    for (const half of this.nodeHalves.children) tween(half).by(0.35, { y: 110, opacity: -255 }, ease.quadIn).start();
    this.clearTable(0.4);
  }
  /** Throws the halves away: they become a part of the wall. */
  onTouchButtonThrow(): void {
    if (this.state !== STATE.show || this.bFlying) return;
    this.showButtons();
    for (const [i, half] of this.nodeHalves.children.entries()) {
      // Ends tweens still running on the half, so that they don't pull against the throw.
      stopTweens(half);
      tween(half)
        .delay(0.12 * i)
        .parallel(tween(half).jump(0.5, { x: 270 * (i ? 1 : -1), y: 176 }, 60), tween(half).to(0.5, { scaleX: 0.36, scaleY: 0.36 }))
        .to(0.3, { opacity: 90 })
        .start();
    }
    // The second half needs 0.12 + 0.5 + 0.3 = 0.92 seconds, so the bench is cleared just after it
    // has come to rest.
    this.clearTable(0.95);
  }
  /** Clears the bench and the bill after some seconds. */
  private clearTable(seconds: number): void {
    this.bFlying = true;
    Timer.callLater(
      seconds,
      () => {
        this.bFlying = false;
        // Both fields are reset before fillPanel, which then shows question marks, and before
        // chooseStone is entered, which then finds no halves to draw.
        this.lastCut = undefined;
        this.jadeUuid = 0;
        this.fillPanel();
        this.fsm.setNextState(STATE.chooseStone);
      },
      this,
    );
  }

  // ——— partial refund

  onTouchButtonToSave(): void {
    // One prompt at a time: while one is open, another tap does nothing.
    if (DialogBase.CUR_VIEWS.vPromptDialog) return;
    const loss = this.buyPrice - this.finalPrice;
    // Rounded up in the player's favour: a cost of 301 and a value of 120 give a loss of 181, and
    // 135.75 becomes 136.
    this.saved = Math.ceil(BACK * loss);
    this.buttonToSave.node.active = false;
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    const text = [
      '挽回损失',
      `本次赌石进价成本${this.buyPrice} 块`,
      `切后价格为${this.finalPrice} 块`,
      `损失${loss} 块`,
      `是否看广告挽回${this.saved} 块 ? `,
    ];
    game.mgrTip.alertPrompt2(
      '提示',
      text.join('\n'),
      '放弃',
      '挽回',
      () => {
        // The player can decline after the scene has moved on, so the button returns only in the
        // show state.
        if (this.isValid && this.state === STATE.show) this.buttonToSave.node.active = true;
      },
      () => game.mgrAd.triggerAdEvent(VIDEO),
    );
  }
  /**
   * Pays when the success message for this video arrives, using the amount fixed when the prompt
   * was opened.
   */
  private giveBack(): void {
    const { saved } = this;
    if (saved <= 0) return;
    // Cleared before the payment, so that a repeated message finds 0 and pays nothing.
    this.saved = 0;
    this.buttonToSave.node.active = false;
    game.mgrBag.addItemAmount(GOLD, saved, '');
    game.mgrTip.addGotItemTip(GOLD, saved);
  }

  /** Tells a player who leaves without a choice that the jade is in the bag. */
  private tellWhere(): void {
    if (this.state === STATE.show && !this.bFlying && this.jadeUuid) game.mgrTip.showMsgTip(`${this.labelBreed.string}在你背包里`);
  }
  onTouchButtonShop(): void {
    this.tellWhere();
    this.stepTo('vBuyStoneInShopDialog');
  }
  override onTouchButtonBack(): void {
    // Leaving is refused from the moment the cut is requested until the result dialog has closed.
    if (this.state === STATE.cutStone || this.state === STATE.result) {
      game.mgrTip.showMsgTip('刀还没停，先看完!');
      return;
    }
    this.tellWhere();
    super.onTouchButtonBack();
  }
}
