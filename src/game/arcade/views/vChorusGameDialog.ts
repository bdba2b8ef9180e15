/*
 * Runs the singing game as a state machine. A staged game goes from init through showHow,
 * waitBegin and begin to game and result, and from there back to showHow, by way of restart if a
 * new song follows; free play goes from init to freeGame and stays there. stageData holds the song
 * that sing() performs, onNote() compares with and enterResult() counts, so it may change only
 * between rounds. `wait` is the one timer shared by the singing and the change of places.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { payTickets } from '@/kit/ArcadeGame';
import { isInterrupted } from '@/kit/isInterrupted';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { shuffle } from '@/zvframework/tools/random';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { compose, countRight, type StageData } from '../chorus/tune';
import { vChorusGameNote } from '../chorus/vChorusGameNote';
import type prefab from './vChorusGameDialog.prefab';

export const ST = { init: 1, showHow: 2, waitBegin: 3, begin: 4, game: 5, result: 6, restart: 7, freeGame: 8 } as const;
const VIDEO = AD_EVENT_DB_ID.kvideo_chorus_again;
/** Places of the birds: x from the left edge, and number of the wire. */
const PLACES = [
  [176, 1],
  [296, 3],
  [392, 0],
  [512, 2],
  [632, 4],
  [716, 1],
  [836, 3],
] as const;
const WIRE = { top: 96, step: 50, sag: 26 } as const;
/** Design units from the wire to a bird's middle. */
const SITS = 34;
const BETWEEN = 0.5;
const TITLE = 0.9;
const [WAITS, FLIES] = [0.5, 0.3] as const;

/**
 * Turns a place into coordinates measured from the centre, with y upwards. The wire sags most in
 * the middle: place 3 at x 512 on wire 2 hangs 96 + 100 + 26 = 222 below the top, which gives x 0
 * and y 288 − 222 + 34 = 100.
 */
const placeOf = (i: number): { x: number; y: number } => {
  const [x, wire] = PLACES[i]!;
  const hangs = WIRE.top + wire * WIRE.step + WIRE.sag * (1 - ((x - 512) / 512) ** 2);
  return { x: x - 512, y: 288 - hangs + SITS };
};

/** The singing game: 阿澈 sings a song, one bird after the other, and then the player repeats it. */
export class vChorusGameDialog extends dialog<typeof prefab, { type?: number }>() {
  readonly FSM = new SFSM();
  readonly noteItems: vChorusGameNote[] = [];
  stageData: StageData = { notes: [], sucNum: 0 };
  notePosOrders: number[] = [];
  noteClickOrders: number[] = [];
  showHowIdx = 0;
  countDownGameDur = 0;
  rewardAll = 0;
  private songs = 0;
  /** Seconds until the next note is sung or the next state begins. */
  private wait = 0;
  private player!: Spine;

  constructor(context?: DialogContext & { type?: number }) {
    // The flag is written into the caller's own context object if there is one.
    super(Object.assign(context ?? {}, { bImmediately: true }));
    this.bFullScreen = true;
  }
  /**
   * Types 1 and 2 have a song, a countdown and a reward. Anything else, also a missing type, is
   * free play.
   */
  private get bStaged(): boolean {
    return this.context.type === 1 || this.context.type === 2;
  }

  override onResourceLoaded(): void {
    // The music is silent for as long as the dialog lives; onDestroy() starts it again.
    game.mgrSound._stopMusic(false);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // The song is repeated only if the player is still waiting to begin; a late message is
        // ignored.
        if (adEventId === VIDEO && this.FSM.getCurState() === ST.waitBegin) this.FSM.setNextState(ST.showHow);
      },
    });
    const { FSM } = this;
    FSM.rgState(ST.init, () => this.enterInit(), null, null);
    FSM.rgState(
      ST.showHow,
      () => this.enterShowHow(),
      (dt) => this.sing(dt),
      null,
    );
    FSM.rgState(
      ST.waitBegin,
      () => this.enterWaitBegin(),
      null,
      () => (this.nodeBtns.active = false),
    );
    FSM.rgState(ST.begin, () => this.enterBegin(), null, null);
    FSM.rgState(ST.game, null, (dt) => this.countDown(dt), null);
    FSM.rgState(ST.result, () => this.enterResult(), null, null);
    FSM.rgState(
      ST.restart,
      () => this.changePlaces(),
      (dt) => this.after(dt, ST.showHow),
      null,
    );
    FSM.rgState(ST.freeGame, () => (this.nodeNoteRoot.active = true), null, null);
    FSM.setNextState(ST.init);
    // Enters init at once instead of in the next frame, so the nodes are hidden before play
    // starts.
    FSM.update(0);
  }
  override update(dt: number): void {
    super.update?.(dt);
    // Time stands still while loading, closing or interrupted. The cap keeps one slow frame from
    // eating a large part of the countdown.
    if (this.isResourceLoaded() && !this.bClosing && !isInterrupted(this)) this.FSM.update(Math.min(dt, LONGEST_FRAME));
  }
  protected override onDestroy(): void {
    super.onDestroy();
    game.mgrPhone.playCurMusic();
  }
  private after(dt: number, next: number): void {
    this.wait -= dt;
    if (this.wait <= 0) this.FSM.setNextState(next);
  }

  private enterInit(): void {
    this.compose();
    this.player = addPlayer(this.nodeRole, 0.86);
    this.player.play('ty_idle');
    this.figureSinger.show('NPCSinger', 'idle');
    for (const node of [this.nodeCount, this.nodeNoteRoot, this.nodeGray, this.nodeShowHowBegin, this.nodeShowHowEnd, this.nodeBtns])
      node.active = false;
    // The index is the place and the value is the note: [3, 1, 2] puts note 3 on place 0. PLACES
    // has seven entries, so there can be no more than seven notes.
    this.notePosOrders = Object.values(cfg.get_chorus_note_db_map()).map(({ id }) => id);
    // Free play keeps the birds in the order of the table.
    if (this.bStaged) shuffle(this.notePosOrders);
    for (const { id } of Object.values(cfg.get_chorus_note_db_map())) {
      const note = new vChorusGameNote({ id });
      const { x, y } = placeOf(this.notePosOrders.indexOf(id));
      this.nodeNoteRoot.addChild(note).setPosition(x, y);
      registerTouchHandler(note, (touch) => touch.bBegin && this.onNote(id));
      this.noteItems.push(note);
    }
    this.nodeTitleStage.active = this.bStaged;
    this.nodeTitleFree.active = !this.bStaged;
    this.nodeSinger.active = this.bStaged;
    if (!this.bStaged) this.nodeRole.x = 0;
    this.FSM.setNextState(this.bStaged ? ST.showHow : ST.freeGame);
  }
  /** Makes the next song: one note longer for each song that the player has won. */
  private compose(): void {
    const { firstLength, mostLength, winShare } = game.mgrChorus.config;
    const birds = Object.keys(cfg.get_chorus_note_db_map()).length;
    // The length grows with `songs` until mostLength: with a first length of 4 and a most of 6,
    // the songs have 4, 5, 6 and then always 6 notes.
    this.stageData = compose(birds, Math.min(mostLength, firstLength + this.songs), winShare);
  }
  private noteOf(id: number): vChorusGameNote {
    return this.noteItems.find((note) => note.id === id)!;
  }
  private title(node: Node): void {
    node.active = true;
    stopTweens(node);
    node.scale = 0;
    tween(node).to(0.25, { scale: 1 }, ease.backOut).start();
  }

  // ——— the song, sung to the player

  private enterShowHow(): void {
    // stageData is left alone, so a repeat after the video or a restart from the result sings the
    // same song again.
    this.showHowIdx = 0;
    this.noteClickOrders = [];
    this.refreshCount();
    this.nodeNoteRoot.active = true;
    this.nodeGray.active = false;
    this.nodeShowHowEnd.active = false;
    this.title(this.nodeShowHowBegin);
    this.figureSinger.show('NPCSinger', 'sing');
    this.wait = TITLE;
  }
  private sing(dt: number): void {
    // Runs in three phases: the notes, the closing title, the change of state. A song of 4 notes
    // takes about 0.9 + 4 × 0.5 + 0.9 = 3.8 seconds. Whether nodeNoteRoot is still visible tells
    // the second phase from the third.
    this.wait -= dt;
    if (this.wait > 0) return;
    const { notes } = this.stageData;
    if (this.showHowIdx < notes.length) {
      this.nodeShowHowBegin.active = false;
      this.noteOf(notes[this.showHowIdx++]!).showHighLight();
      this.wait = BETWEEN;
    } else if (this.nodeNoteRoot.active) {
      this.nodeGray.active = true;
      this.nodeNoteRoot.active = false;
      this.figureSinger.show('NPCSinger', 'idle');
      this.title(this.nodeShowHowEnd);
      this.wait = TITLE;
    } else this.FSM.setNextState(ST.waitBegin);
  }
  private enterWaitBegin(): void {
    this.nodeBtns.active = true;
    if (game.mgrAd.preCheckAdNoCd(VIDEO)) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  onTouchButtonBegin(): void {
    if (this.FSM.getCurState() === ST.waitBegin) this.FSM.setNextState(ST.begin);
  }
  onTouchButtonReShow(): void {
    // Only asks for the video; the song starts again when the success message arrives.
    if (this.FSM.getCurState() === ST.waitBegin) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }

  // ——— the player's turn

  private enterBegin(): void {
    const { waitTime, noteTime } = game.mgrChorus.config;
    this.nodeShowHowEnd.active = false;
    this.nodeGray.active = false;
    this.nodeNoteRoot.active = true;
    this.nodeCount.active = true;
    this.noteClickOrders = [];
    // The time grows with the song: a fixed waitTime plus noteTime for each note.
    this.countDownGameDur = waitTime + noteTime * this.stageData.notes.length;
    this.refreshCount();
    this.FSM.setNextState(ST.game);
  }
  private refreshCount(): void {
    // Rounded up, so the display reaches 0 only when the time is really over, and never goes below
    // it.
    this.labelCountDownGame.string = String(Math.ceil(Math.max(0, this.countDownGameDur)));
    this.labelCountRight.string = String(countRight(this.stageData.notes, this.noteClickOrders));
  }
  private countDown(dt: number): void {
    this.countDownGameDur -= dt;
    this.refreshCount();
    if (this.countDownGameDur <= 0) this.FSM.setNextState(ST.result);
  }
  onNote(id: number): void {
    if (isInterrupted(this)) return;
    const note = this.noteOf(id);
    const { notes } = this.stageData;
    const state = this.FSM.getCurState();
    if (state === ST.freeGame) {
      note.showHighLight();
      return;
    }
    // ST.result may already be requested while the state is still ST.game, so the next state is
    // checked too. Otherwise a tap in between could change the count.
    if (state !== ST.game || this.noteClickOrders.length >= notes.length || this.FSM.getNextState() === ST.result) return;
    // A wrong note uses up its position as well, so the round ends after as many taps as the song
    // has notes.
    this.noteClickOrders.push(id);
    if (notes[this.noteClickOrders.length - 1] === id) note.showHighLight();
    else note.showWrong();
    this.refreshCount();
    if (this.noteClickOrders.length === notes.length) this.FSM.setNextState(ST.result);
  }

  // ——— result

  private enterResult(): void {
    const { config } = game.mgrChorus;
    const right = countRight(this.stageData.notes, this.noteClickOrders);
    const bSuc = right >= this.stageData.sucNum;
    const rewardScore = right * (this.context.type === 1 ? config.type1Score : config.type2Score);
    // Rounded up, and paid only if enough notes were right. With 10 points a note and a
    // scoreCharge of 40, 5 right notes make 50 points and 2 tickets.
    const reward = bSuc ? Math.ceil(rewardScore / config.scoreCharge) : 0;
    this.rewardAll += reward;
    // Paid here, before the result dialog opens, so no button in that dialog pays again. rewardAll
    // only adds up the total to show.
    payTickets(reward);
    if (bSuc) game.mgrChorus.bHeard = true;
    game.mgrTask.commitData('MSG_PLAY_CHORUS', 1);
    this.nodeCount.active = false;
    this.player.play(bSuc ? 'happy' : 'sad');
    game.mgrDirector.openDialog('vChorusResultDialog', {
      bSuc,
      rewardScore,
      reward,
      rewardAll: this.rewardAll,
      cbGoOn: () => {
        // Raised before compose(), which reads it for the length of the next song.
        this.songs++;
        this.compose();
        this.FSM.setNextState(ST.restart);
      },
      cbReStart: () => this.FSM.setNextState(ST.showHow),
      cbClose: () => this.closeDialog(true),
    });
  }
  private changePlaces(): void {
    this.player.play('ty_idle');
    shuffle(this.notePosOrders);
    shuffle(this.notePosOrders);
    // Birds fly to their new places while their ids stay the same, so the song has to be followed
    // by bird, not by place.
    for (const note of this.noteItems)
      tween(note as Node)
        .delay(WAITS)
        .to(FLIES, placeOf(this.notePosOrders.indexOf(note.id)))
        .start();
    // Equals the delay plus the flight, 0.8 seconds, so the singing starts only after the birds
    // have landed.
    this.wait = WAITS + FLIES;
  }
}
