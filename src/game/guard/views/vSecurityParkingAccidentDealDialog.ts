import { cfg } from '@/cfg';
import { ANIM_NODE_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { at } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { TapMarker } from '@/world/stage/TapMarker';
import { ROLE_SKIN } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { random, randomOne } from '@/zvframework/tools/random';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import {
  E_SECURITY_FIGHTING_DIALOGUE_TYPE as fighting,
  E_SECURITY_INTERACTIVE_TYPE as outcome,
  E_SECURITY_QUARREL_DIALOGUE_TYPE as quarreling,
} from '../DriverTalk';
import { driverOf } from '../parking/AccidentMark';
import type prefab from './vSecurityParkingAccidentDealDialog.prefab';
import type { Accident } from './vSecurityParkingDialog';

type State =
  | 'FIGHT_PRE_TALK'
  | 'FIGHT_RUN_TOGETHER'
  | 'FIGHTING_STAGE1'
  | 'FIGHTING_STAGE2'
  | 'FIGHT_END'
  | 'FIGHT_OUT'
  | 'QUARRELING_STAGE1'
  | 'QUARRELING_STAGE2'
  | 'QUARREL_END'
  | 'QUARREL_OUT';
type Reaction = 'stop' | 'continue' | 'sorry' | 'imputation';

/** What the guard can do about it: how he says it, what he does with his hands, and what the drivers answer. */
interface Way {
  says: readonly string[];
  gesture: 'baoan_sorry' | 'baoan_zulan';
  good: number;
  bad: number;
  /** His words when it goes well are no friendlier than his hands. */
  bRude?: true;
}
const ways: Readonly<Record<Reaction, Way>> = {
  stop: {
    says: ['两位不要再打了，说到底都是我指挥的问题', '别打了，你们不要再打了，这样打是解决不了问题的', '不要打架，大家有话好好说'],
    gesture: 'baoan_sorry',
    good: fighting.TRY_STOP_SUCCESS,
    bad: fighting.TRY_STOP_FAILED,
  },
  continue: {
    says: ['这么大人了一个个的，还这么冲动', '别停，我就爱看热闹', '恼羞成怒还打架，真没素质'],
    gesture: 'baoan_zulan',
    good: fighting.TRY_CONTINUE_NOTHING,
    bad: fighting.TRY_CONTINUE_INJURED,
    bRude: true,
  },
  sorry: {
    says: ['不好意思，因为我的失误耽误了两位的时间', '抱歉各位，我该赔偿会赔偿，请原谅', '对不起，我的疏忽造成了事故，我道歉'],
    gesture: 'baoan_sorry',
    good: quarreling.SORRY_SUCCESS,
    bad: quarreling.SORRY_FAIL,
  },
  imputation: {
    says: ['我指挥没问题，主要是你们两个开的太快了', '你们开的什么车，不会开别开', '看不懂指挥吗？不分左右是不是？'],
    gesture: 'baoan_zulan',
    good: quarreling.IMPUTATION,
    bad: quarreling.IMPUTATION,
    bRude: true,
  },
};

const SCALE = 0.72;
const HEAD = 196;
/** Seconds between two lines, for which they answer, and after which they calm down. */
const [INTERVAL, DURATION, END] = [2, 5, 1] as const;
const GESTURE = 3;
const ANGRY = 0xffe3dc;
/** Where it shows over somebody's head that he is angry, one mark after the other: first above him, then on his outer side. */
const MARKS = [
  { aside: 0, y: 178 },
  { aside: 50, y: 148 },
  { aside: -50, y: 148 },
] as const;
/** Off they go. */
const [AWAY, WALKS] = [600, 5] as const;

interface Driver {
  id: string;
  node: Node;
  figure: Figure;
  speaking: Speaking;
  side: -1 | 1;
  title: TapMarker | null;
  marks: Node[];
}

/** Two drivers beside their cars, and the guard between them. */
export class vSecurityParkingAccidentDealDialog extends dialog<typeof prefab, { accident: Accident }>() {
  override bFullScreen = true;
  state: State = 'QUARRELING_STAGE1';
  reaction: Reaction | null = null;
  private bSuccessful = false;
  private role!: Driver;
  private playerLeft!: Driver;
  private playerRight!: Driver;
  private smokeEffect: Node | null = null;
  private smokeWords: Speaking | null = null;
  /** Seconds since this part of it began, and until the next line. */
  private curTime = 0;
  private curDelayTime = 0;
  private curPlayingTalkingId = 0;
  private readonly _randomPlayers: Driver[] = [];
  private bNotified = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { accident } = this.context;
    accident.time = 0;
    this.nodeBtns.active = false;
    this.role = this.stand(game.mgrGameRole.figure, this.nodeSelf, -1);
    this.gesture('baoan_idle');
    this.playerLeft = this.stand(driverOf(accident.car1), this.nodePlayerLeft, -1);
    this.playerRight = this.stand(driverOf(accident.car2), this.nodePlayerRight, 1);
    for (const [{ carId }, x] of [
      [accident.car1, -330],
      [accident.car2, 330],
    ] as const)
      at(this.nodeRoot, x, -20, 20).addChild(picture(`game/parking/${cfg.get_security_car_db(carId)!.prefabName}`)).scale = 2;
    if (random() < cfg.get_security_parking_config_db(1)!.fightRaito) {
      this.curPlayingTalkingId = randomOne(Object.values(game.mgrSecurityGuard.fightTalkTemplate)) ?? 0;
      this.begin('FIGHT_PRE_TALK');
      this.curDelayTime = cfg.get_security_fight_pre_dialogue_db(this.curPlayingTalkingId)?.delay ?? 0;
    } else {
      for (const driver of this.drivers) this.anger(driver);
      this.begin('QUARRELING_STAGE1');
    }
  }
  private get drivers(): readonly [Driver, Driver] {
    return [this.playerLeft, this.playerRight];
  }
  /** Faces the other side. */
  private stand(id: string, { x, y }: Point, side: -1 | 1): Driver {
    const node = at(this.nodeRoot, x, y, Math.round(-y));
    const body = at(node, 0, 0);
    body.scaleX = side * SCALE;
    body.scaleY = SCALE;
    const figure = body.addComponent(Figure);
    figure.show(id, 'idle');
    const speaking = at(node, 0, 0, 5).addComponent(Speaking);
    speaking.head = HEAD;
    return { id, node, figure, speaking, side, title: null, marks: [] };
  }

  // ——— what happens

  private begin(state: State): void {
    this.state = state;
    this.curTime = 0;
    this.curDelayTime = INTERVAL;
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded() || this.bClosing) return;
    const seconds = Math.min(0.1, dt);
    this.curTime += seconds;
    this.curDelayTime -= seconds;
    this.steps[this.state]();
    for (const { title, node } of this.drivers) title?.follow(node, true);
  }
  private readonly steps: Readonly<Record<State, () => void>> = {
    FIGHT_PRE_TALK: () => this.preTalk(),
    FIGHT_RUN_TOGETHER: () => {},
    FIGHTING_STAGE1: () => {
      if (this.isDue()) this.speakFromSmoke();
    },
    FIGHTING_STAGE2: () => this.answer('FIGHT_END'),
    FIGHT_END: () => this.calmDown('FIGHT_OUT'),
    FIGHT_OUT: () => this.notifyMainResult(),
    QUARRELING_STAGE1: () => this.quarrel(),
    QUARRELING_STAGE2: () => this.answer('QUARREL_END'),
    QUARREL_END: () => this.calmDown('QUARREL_OUT'),
    QUARREL_OUT: () => this.notifyMainResult(),
  };
  private isDue(): boolean {
    if (this.curDelayTime > 0) return false;
    this.curDelayTime = INTERVAL;
    return true;
  }
  /** Both have their turn before one speaks again. */
  private randomOnePlayer(): Driver {
    if (this._randomPlayers.length === 0) this._randomPlayers.push(...(random() < 0.5 ? this.drivers : [this.playerRight, this.playerLeft]));
    return this._randomPlayers.shift()!;
  }

  private anger({ id, figure, node, side, marks }: Driver): void {
    figure.show(id, 'angry');
    const place = MARKS[marks.length];
    if (!place) return;
    const mark = node.addChild(picture('icon/anger-symbol', { width: 40, height: 40 }), 4).setPosition(side * place.aside, place.y);
    mark.opacity = 0;
    tween(mark).to(0.3, { opacity: 255 }).start();
    marks.push(mark);
  }
  /** Words, before it comes to blows. */
  private preTalk(): void {
    if (this.curDelayTime > 0) return;
    const row = cfg.get_security_fight_pre_dialogue_db(this.curPlayingTalkingId);
    if (!row) {
      this.runTogether();
      return;
    }
    const speaker = row.playerPos === 1 ? this.playerLeft : this.playerRight;
    speaker.speaking.say(row.dialogue, INTERVAL);
    this.anger(speaker);
    this.curPlayingTalkingId = row.nextId ?? 0;
    this.curDelayTime = cfg.get_security_fight_pre_dialogue_db(this.curPlayingTalkingId)?.delay ?? 1;
  }
  private runTogether(): void {
    this.begin('FIGHT_RUN_TOGETHER');
    for (const { id, figure, node, side, speaking } of this.drivers) {
      speaking.hush();
      figure.show(id, 'run2');
      tween(node)
        .to(1, { x: side * 50 })
        .call(() => {
          node.active = false;
          if (side > 0) this.fight();
        })
        .start();
    }
  }
  private fight(): void {
    const { x, y } = this.nodePlayerCenter;
    const place = at(this.nodeRoot, x, y, 100);
    this.smokeEffect = place;
    const smoke = game.mgrPool.get('animNode', ANIM_NODE_DB_ID.kQuor_fightsmoke01);
    if (smoke) place.addChild(smoke).scale = 1.3;
    this.smokeWords = at(place, 0, 0, 5).addComponent(Speaking);
    this.smokeWords.head = 90;
    tween(place)
      .to(1, { x: x + 50 })
      .to(2, { x: x - 50 })
      .to(1, { x })
      .repeat()
      .start();
    this.offer('劝 架', '拱 火');
    this.begin('FIGHTING_STAGE1');
  }
  private speakFromSmoke(): void {
    const line = game.mgrSecurityGuard.getFightingDialoge(this.randomOnePlayer().id, fighting.JOIN_PRE);
    if (line) this.smokeWords?.say(line.dialogue, INTERVAL, ANGRY);
  }
  private quarrel(): void {
    if (!this.isDue()) return;
    const speaker = this.randomOnePlayer();
    const line = game.mgrSecurityGuard.getQuarrelDialoge(speaker.id, quarreling.JOIN_PRE);
    if (line) speaker.speaking.say(line.dialogue, INTERVAL);
    if (!this.nodeBtns.active) this.offer('道 歉', '推 责');
  }

  // ——— the guard

  private gesture(name: string): void {
    this.role.figure.show(this.role.id, name, ROLE_SKIN.SECURITY);
  }
  private offer(left: string, right: string): void {
    this.nodeBtns.active = true;
    this.labelLeftButton.string = left;
    this.labelRightButton.string = right;
  }
  onTouchButtonLeft(touch: Touch): void {
    if (touch.isClick()) this.react('stop', 'sorry');
  }
  onTouchButtonRight(touch: Touch): void {
    if (touch.isClick()) this.react('continue', 'imputation');
  }
  private react(inFight: Reaction, inQuarrel: Reaction): void {
    const bFight = this.state === 'FIGHTING_STAGE1';
    if (!bFight && this.state !== 'QUARRELING_STAGE1') return;
    const reaction = bFight ? inFight : inQuarrel;
    const { stopFightRaito, continueFightRatio, sorryQuarrelRatio } = cfg.get_security_parking_config_db(1)!;
    const chances: Record<Reaction, number> = { stop: stopFightRaito, continue: continueFightRatio, sorry: sorryQuarrelRatio, imputation: 0 };
    this.reaction = reaction;
    this.bSuccessful = random() < chances[reaction];
    this.nodeBtns.active = false;
    const { says, gesture } = ways[reaction];
    this.role.speaking.say(randomOne(says)!, GESTURE);
    this.gesture(gesture);
    // Also when they were quick to make up.
    Timer.callLater(GESTURE, () => this.gesture('baoan_idle'), this);
    this.begin(bFight ? 'FIGHTING_STAGE2' : 'QUARRELING_STAGE2');
  }
  /** They answer. One friendly word is enough. */
  private answer(end: State): void {
    const { good, bad, bRude } = ways[this.reaction!];
    if (this.isDue()) {
      const speaker = randomOne(this.drivers)!;
      const { mgrSecurityGuard } = game;
      const type = this.bSuccessful ? good : bad;
      const line = this.smokeEffect ? mgrSecurityGuard.getFightingDialoge(speaker.id, type) : mgrSecurityGuard.getQuarrelDialoge(speaker.id, type);
      const bKind = this.bSuccessful && !bRude;
      if (line) (this.smokeWords ?? speaker.speaking).say(line.dialogue, INTERVAL, bKind ? undefined : ANGRY);
      if (bKind) {
        this.begin(end);
        return;
      }
    }
    if (this.curTime >= DURATION) this.begin(end);
  }
  private calmDown(out: State): void {
    if (this.curTime < END) return;
    this.smokeEffect?.destroy();
    this.smokeEffect = null;
    this.smokeWords = null;
    this.begin(out);
    const kind = this.kindOfEnd();
    for (const driver of this.drivers) {
      const { id, node, figure, side } = driver;
      const bFriends = this.bSuccessful && this.reaction !== 'continue';
      node.active = true;
      if (bFriends) for (const mark of driver.marks.splice(0)) mark.destroy();
      figure.show(id, bFriends ? 'walk' : 'sadWalk');
      // They turn round, each to his own car.
      figure.node.scaleX = -side * SCALE;
      if (game.mgrSecurityGuard.isHaveParkingStroy(id, kind))
        driver.title = new TapMarker(this.nodeMarks, '交谈', () => this.talk(id, kind), { above: HEAD });
      tween(node)
        .to(WALKS, { x: side * AWAY })
        .start();
    }
  }
  private kindOfEnd(): number {
    if (this.reaction === 'stop') return this.bSuccessful ? outcome.FIGHT_GOOD : outcome.FIGHT_BAD;
    if (this.reaction === 'continue') return outcome.FIGHT_BAD;
    return this.bSuccessful ? outcome.QUARREL_GOOD : outcome.QUARREL_BAD;
  }
  private talk(id: string, kind: number): void {
    game.GameProxy.playStory(game.mgrSecurityGuard.randomOneParkingStoryId(id, kind));
  }

  // ——— how it ended

  private notifyMainResult(): void {
    if (this.curTime < WALKS || this.bNotified || DialogBase.CUR_VIEWS.vStoryDialog) return;
    this.bNotified = true;
    const [message, says] = this.result();
    MsgHandler.sendMsg(message, says);
    game.mgrTip.showMsgTip(says.endsWith(':') ? `${says} 没人信!` : says);
    this.closeDialog(true);
  }
  private result(): readonly ['PARKING_ACCIDENT_SUCCESSFUL' | 'PARKING_ACCIDENT_FAILED' | 'PARKING_ACCIDENT_COMPAINT', string] {
    const { reaction, bSuccessful } = this;
    const bComplaint = random() < cfg.get_security_parking_config_db(1)!.complaintRaito;
    if (reaction === 'imputation')
      return bComplaint ? ['PARKING_ACCIDENT_COMPAINT', '你由于推卸责任导致被投诉'] : ['PARKING_ACCIDENT_FAILED', '推卸责任:'];
    if (reaction === 'sorry')
      return bSuccessful ? ['PARKING_ACCIDENT_SUCCESSFUL', '你主动道歉让客人消了气'] : ['PARKING_ACCIDENT_FAILED', '客人在气头上，没有接受你的道歉'];
    if (reaction === 'stop')
      return bSuccessful ? ['PARKING_ACCIDENT_SUCCESSFUL', '你成功劝阻了二人打架'] : ['PARKING_ACCIDENT_FAILED', '二人不听你的劝阻'];
    if (bSuccessful) return ['PARKING_ACCIDENT_FAILED', '二人都觉得对方问题很大，没有注意你的问题'];
    return bComplaint
      ? ['PARKING_ACCIDENT_COMPAINT', '二人停手并将矛头指向了你，并在临走时投诉了你']
      : ['PARKING_ACCIDENT_FAILED', '二人继续动手并不小心波及到了你'];
  }
}
