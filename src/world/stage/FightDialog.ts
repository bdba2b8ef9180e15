import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { random, randomOne } from '@/zvframework/tools/random';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog, dialogOn } from '@/zvframework/view/view';
import type { fightStage } from './fightStage';
import { at } from './place';
import { Speaking } from './Speaking';
import { scuffle } from './scuffle';

const SCALE = 0.72;
const HEAD = 196;
/** Seconds. `INTERVAL`: between two lines. `DURATION`: for which the two people answer the player. `END`: from then until they leave. */
const [INTERVAL, DURATION, END] = [2, 5, 1] as const;
const GESTURE = 3;
const ANGRY = 0xffe3dc;
/** Places of the marks over an angry person, in the order in which they appear: above the head, then on the outer side. */
const MARKS = [
  { aside: 0, y: 178 },
  { aside: 50, y: 148 },
  { aside: -50, y: 148 },
] as const;
/** Seconds in which the cloud shrinks and disappears. */
const DEFLATES = 0.4;
/** Distance from the middle to which the two people walk away. */
const AWAY = 600;
export const WALKS = 5;

/** A person in the quarrel. `side`: −1 for the one on the left. */
export interface Fighter {
  id: string;
  node: Node;
  figure: Figure;
  speaking: Speaking;
  side: -1 | 1;
  marks: Node[];
}
/** A line before the fight. */
interface Opening {
  dialogue: string;
  /** Seconds before the line is said. */
  delay: number;
  /** 1 if the person on the left says the line, else the person on the right does. */
  playerPos: number;
  nextId?: number;
}
/** The player's reaction to the quarrel. */
export interface Reaction {
  says: string;
  gesture: 'baoan_sorry' | 'baoan_zulan';
  /** Chance that the reaction works, 0–1. */
  chance: number;
  /** Moments of the quarrel whose lines follow: `good` if the reaction works, and `bad` if it doesn't. */
  good: number;
  bad: number;
  /** Whether a reaction that works ends the quarrel at once. */
  bSettles?: boolean;
}

/**
 * A dialog with a quarrel of two people, in which the player can calm them or make it worse. In the end the two fight in a cloud (`scuffle`). The
 * prefab is a `fightStage(ground, things)`. The view extends `fightDialog<typeof prefab, …>()` and says who fights, what they shout and how well each
 * reaction works. Examples are `vMapFightDialog`, and the accident in the car park with steps of its own.
 * @piece stage
 */
export abstract class FightDialog extends dialog<ReturnType<typeof fightStage>>() {
  override bFullScreen = true;
  /** The present step: a name in `steps`. */
  state = 'FIGHT_PRE_TALK';
  protected bSuccessful = false;
  protected reaction: Reaction | null = null;
  protected playerLeft!: Fighter;
  protected playerRight!: Fighter;
  private selfSpeaking!: Speaking;
  private smokeEffect: Node | null = null;
  private smokeWords: Speaking | null = null;
  /** `curTime`: seconds since the present step began. `curDelayTime`: seconds until the next line. */
  protected curTime = 0;
  private curDelayTime = 0;
  private curPlayingTalkingId = 0;
  private readonly _randomPlayers: Fighter[] = [];
  private bNotified = false;
  private bAnswered = false;

  // ——— for subclasses

  /** The figures of the two people. */
  protected abstract readonly who: readonly [left: string, right: string];
  /** Things in their arms while they fight, as `game/scuffle/<name>`. */
  protected abstract readonly holds: readonly string[];
  /** Draws the player at this place. */
  protected abstract createRole(place: Node): void;
  /** Shows a gesture of the player; '' lets them stand. */
  protected abstract gesture(name: '' | Reaction['gesture']): void;
  protected abstract openingLine(id: number): Opening | undefined;
  /** Returns what one of the two says at a moment of the quarrel. */
  protected abstract shout(who: Fighter, moment: number): string | undefined;
  /** The moment of the quarrel before the player steps in. */
  protected abstract readonly firstMoment: number;
  protected abstract reactionTo(side: 'left' | 'right'): Reaction;
  /** Called when the two have gone and no story is open. */
  protected abstract notifyMainResult(): void;
  protected onLeaving(_who: Fighter): void {}

  override onResourceLoaded(): void {
    this.nodeBtns.active = false;
    const self = at(this.nodeRoot, this.nodeSelf.x, this.nodeSelf.y, Math.round(-this.nodeSelf.y));
    this.createRole(self);
    this.selfSpeaking = this.voice(self);
    this.gesture('');
    this.playerLeft = this.stand(this.who[0], this.nodePlayerLeft, -1);
    this.playerRight = this.stand(this.who[1], this.nodePlayerRight, 1);
  }
  protected get fighters(): readonly [Fighter, Fighter] {
    return [this.playerLeft, this.playerRight];
  }
  private voice(node: Node): Speaking {
    const speaking = at(node, 0, 0, 5).addComponent(Speaking);
    speaking.head = HEAD;
    return speaking;
  }
  /** Adds a person who faces the other side. */
  protected stand(id: string, { x, y }: Point, side: -1 | 1, scale = SCALE): Fighter {
    const node = at(this.nodeRoot, x, y, Math.round(-y));
    const body = at(node, 0, 0);
    body.scaleX = side * scale;
    body.scaleY = scale;
    const figure = body.addComponent(Figure);
    figure.show(id, 'idle');
    return { id, node, figure, speaking: this.voice(node), side, marks: [] };
  }

  // ——— course of the fight

  protected begin(state: string): void {
    this.state = state;
    this.curTime = 0;
    this.curDelayTime = INTERVAL;
  }
  /** Begins the quarrel with words. `first`: id of the opening line. */
  protected beginFight(first: number): void {
    this.begin('FIGHT_PRE_TALK');
    this.curPlayingTalkingId = first;
    this.curDelayTime = this.openingLine(first)?.delay ?? 0;
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded() || this.bClosing) return;
    const seconds = Math.min(0.1, dt);
    this.curTime += seconds;
    this.curDelayTime -= seconds;
    this.steps[this.state]!();
  }
  /** The steps of a quarrel in their order. A view whose quarrel can end without a fight brings its own steps. */
  protected readonly steps: Record<string, () => void> = {
    FIGHT_PRE_TALK: () => this.tryPlayFightPreTalk(),
    FIGHT_RUN_TOGETHER: () => {},
    FIGHTING_STAGE1: () => this.playFightStage1(),
    FIGHTING_STAGE2: () => this.playFightStage2('FIGHT_END'),
    FIGHT_END: () => this.playFightEndDialogue('FIGHT_OUT'),
    FIGHT_OUT: () => this.playFightOut(),
  };
  protected isDue(): boolean {
    if (this.curDelayTime > 0) return false;
    this.curDelayTime = INTERVAL;
    return true;
  }
  /** Returns who speaks next. Each of the two people speaks once before either speaks again. */
  protected nextToSpeak(): Fighter {
    if (this._randomPlayers.length === 0) this._randomPlayers.push(...this.fighters);
    return this._randomPlayers.shift()!;
  }

  protected anger({ id, figure, node, side, marks }: Fighter): void {
    figure.show(id, 'angry');
    const place = MARKS[marks.length];
    if (!place) return;
    const mark = node.addChild(picture('icon/anger-symbol', { width: 40, height: 40 }), 4).setPosition(side * place.aside, place.y);
    mark.opacity = 0;
    tween(mark).to(0.3, { opacity: 255 }).start();
    marks.push(mark);
  }
  /** Says the opening lines, after which the two run at each other. */
  private tryPlayFightPreTalk(): void {
    if (this.curDelayTime > 0) return;
    const line = this.openingLine(this.curPlayingTalkingId);
    if (!line) {
      this.fightRunTogether();
      return;
    }
    const speaker = line.playerPos === 1 ? this.playerLeft : this.playerRight;
    speaker.speaking.say(line.dialogue, INTERVAL);
    this.anger(speaker);
    this.curPlayingTalkingId = line.nextId ?? 0;
    this.curDelayTime = this.openingLine(this.curPlayingTalkingId)?.delay ?? 1;
  }
  private fightRunTogether(): void {
    this.begin('FIGHT_RUN_TOGETHER');
    for (const { id, figure, node, side, speaking } of this.fighters) {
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
    game.mgrSound.play(SOUND.crash);
    this.smokeEffect = scuffle(this.nodeRoot, x, y, this.who, this.holds);
    this.smokeWords = at(this.smokeEffect, 0, 0, 5).addComponent(Speaking);
    this.smokeWords.head = 118;
    tween(this.smokeEffect)
      .to(1, { x: x + 50 })
      .to(2, { x: x - 50 })
      .to(1, { x })
      .repeat()
      .start();
    this.offer('劝 架', '拱 火');
    this.begin('FIGHTING_STAGE1');
  }
  private playFightStage1(): void {
    if (this.isDue()) this.smokeWords?.say(this.shout(this.nextToSpeak(), this.firstMoment) ?? '', INTERVAL, ANGRY);
  }
  /** Whether the two people are in the cloud, where nobody can see who speaks. */
  protected get isFighting(): boolean {
    return this.smokeEffect !== null;
  }

  // ——— the player

  protected offer(left: string, right: string): void {
    this.nodeBtns.active = true;
    this.labelLeftButton.string = left;
    this.labelRightButton.string = right;
  }
  onTouchButtonLeft(): void {
    if (this.canReact()) this.react(this.reactionTo('left'), 'FIGHTING_STAGE2');
  }
  onTouchButtonRight(): void {
    if (this.canReact()) this.react(this.reactionTo('right'), 'FIGHTING_STAGE2');
  }
  protected canReact(): boolean {
    return this.state === 'FIGHTING_STAGE1';
  }
  protected react(reaction: Reaction, next: string): void {
    this.reaction = reaction;
    this.bSuccessful = random() < reaction.chance;
    this.nodeBtns.active = false;
    this.selfSpeaking.say(reaction.says, GESTURE);
    this.gesture(reaction.gesture);
    // The gesture also ends if the two calm down sooner.
    Timer.callLater(GESTURE, () => this.gesture(''), this);
    this.begin(next);
  }
  /** Shows how the two answer the player. */
  protected playFightStage2(end: string): void {
    const { good, bad } = this.reaction!;
    if (this.isDue()) {
      const speaker = randomOne(this.fighters)!;
      const line = this.shout(speaker, this.bSuccessful ? good : bad);
      if (this.bFriends) this.stepApart(end);
      if (line) (this.smokeWords ?? speaker.speaking).say(line, INTERVAL, this.bFriends ? undefined : ANGRY);
      if (!this.bAnswered) {
        this.bAnswered = true;
        game.mgrSound.play(this.bSuccessful ? SOUND.right : SOUND.wrong);
        this.onAnswer();
      }
      if (this.bFriends) return;
    }
    if (this.curTime >= DURATION) this.stepApart(end);
  }
  /** Called when it is clear whether the player's reaction has worked. */
  protected onAnswer(): void {}
  /** Takes the two out of the cloud again. */
  private stepApart(end: string): void {
    this.begin(end);
    if (this.smokeEffect) {
      stopTweens(this.smokeEffect);
      tween(this.smokeEffect).to(DEFLATES, { scaleX: 0, scaleY: 0, angle: 40 }).removeSelf().start();
    }
    this.smokeEffect = null;
    this.smokeWords = null;
    for (const { id, node, figure, marks } of this.fighters) {
      node.active = true;
      if (this.bFriends) for (const mark of marks.splice(0)) mark.destroy();
      figure.show(id, this.bFriends ? 'idle' : 'angry');
    }
  }
  private get bFriends(): boolean {
    return this.bSuccessful && this.reaction?.bSettles === true;
  }
  protected playFightEndDialogue(out: string): void {
    if (this.curTime < END) return;
    this.begin(out);
    for (const fighter of this.fighters) {
      const { id, node, figure, side } = fighter;
      figure.show(id, this.bFriends ? 'walk' : 'sadWalk');
      // Both people turn round and go.
      figure.node.scaleX = -side * SCALE;
      this.onLeaving(fighter);
      tween(node)
        .to(WALKS, { x: side * AWAY })
        .start();
    }
  }
  protected playFightOut(): void {
    if (this.curTime < WALKS || this.bNotified || DialogBase.CUR_VIEWS.vStoryDialog) return;
    this.bNotified = true;
    this.notifyMainResult();
  }
}

/**
 * The base class of a dialog with a quarrel, whose prefab is a `fightStage`: `class vMapFightDialog extends fightDialog<typeof prefab, { … }>() { …
 * }`.
 */
export const fightDialog = <P, C extends object = object>() => dialogOn<FightDialog, P, C>(FightDialog);
