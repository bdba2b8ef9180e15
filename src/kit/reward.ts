import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import type { Sprite } from '@/engine/sprite';
import { stopTweens } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { name, type Place, settle } from './build';
import { bar } from './controls';
import { partsOf } from './partsOf';
import { type Piece, piece } from './piece';
import { color } from './style';
import { area, bubble, group, icon, image, mainButton, okButton, say, text } from './words';

/** `locked`: not reached yet. `ready`: can be taken with a tap. `video`: can be taken for a video. `taken`: in the bag. */
export type RewardState = 'locked' | 'ready' | 'video' | 'taken';
export interface Prize {
  icon: string;
  name?: string;
  amount?: number;
}

/** Names of the cell's parts in the view. Parts without a name belong to the cell alone. */
interface RewardNames {
  icon?: string;
  name?: string;
  amount?: string;
  /** The buttons for a tap and for a video. */
  take?: string;
  video?: string;
  lock?: string;
  taken?: string;
}
interface RewardParts {
  icon: Sprite;
  name: Label;
  amount: Label;
  take: ScleableButton;
  video: ScleableButton;
  lock: Node;
  taken: Node;
}
type Named<L> = { [K in keyof L & keyof RewardParts as L[K] extends string ? L[K] : never]: RewardParts[K] };

/** A reward, and whether the player can take it now. */
export class Reward extends Component {
  fOnTake: (() => void) | null = null;
  private parts!: RewardParts;

  use(parts: RewardParts): void {
    this.parts = parts;
    for (const button of [parts.take, parts.video]) button.registerOnTouchCallback(() => this.fOnTake?.());
    this.state = 'locked';
  }
  show(prize: Prize, state: RewardState): void {
    const { icon: sprite, name: title, amount } = this.parts;
    sprite.loadSpriteFrameAdaptDouble(prize.icon);
    title.string = prize.name ?? '';
    amount.string = (prize.amount ?? 1) > 1 ? `x${prize.amount}` : '';
    this.state = state;
  }
  set state(state: RewardState) {
    const { icon: sprite, take, video, lock, taken } = this.parts;
    take.node.active = state === 'ready';
    video.node.active = state === 'video';
    lock.active = state === 'locked';
    taken.active = state === 'taken';
    sprite.node.opacity = state === 'ready' || state === 'video' ? 255 : 120;
  }
}

/** Size of a cell. Seven of them stand side by side in the widest window, with room for a column of extras. */
const CELL = { width: 110, height: 164 } as const;

/**
 * A reward, and whether the player can take it now. `reward('rewardToday')` draws the cell, and `this.rewardToday.show({ icon, name, amount },
 * 'ready')` fills it; the other states are `taken`, `locked` and `video`. Its button calls `fOnTake`, or the view under the button's name.
 * `rewardStrip` is a bar with rewards where they are reached.
 * @piece screens
 */
export const reward = <const N extends string, const L extends RewardNames = {}>(
  field: N,
  names: L = {} as L,
  /** `bare`: without a card of its own, because it lies on another one. */
  place: Place & { bare?: true } = {},
): Piece<{ [K in N]: Reward } & Named<L>> =>
  piece(() => {
    const parts = partsOf(
      area(CELL, [
        group('face', bubble('card', [], { ...CELL, x: 0, y: 0 }), { x: 0, y: 0, hidden: place.bare === true }),
        image('icon', 62, { x: 0, y: 38 }),
        text('amount', 'number', { width: 60, textAlign: 'right', overflow: 'shrink', x: 21, y: 12 }),
        text('name', 'note', { width: 104, textAlign: 'center', overflow: 'shrink', x: 0, y: -12 }),
        okButton('take', '领取', { width: 98, height: 44, x: 0, y: -52 }),
        mainButton('video', '领取', { width: 98, height: 44, icon: 'clapper-board', x: 0, y: -52 }),
        group('lock', icon('locked', 30), { x: 0, y: -52 }),
        group('taken', bubble('plateRed', [say('已领', 'title', { color: color.white })], { width: 74, height: 36, padding: { top: 4 } }), {
          x: 0,
          y: -52,
        }),
      ]),
    );
    parts.taken.angle = 8;
    for (const [part, called] of Object.entries(names) as [keyof RewardParts, string][]) {
      const named = parts[part];
      name(named instanceof Node ? named : named.node, called, named, {}, named instanceof ScleableButton);
    }
    const control = parts.node.addComponent(Reward);
    control.use(parts);
    return name(settle(parts.node, place), field, control, place);
  });

/** A reward on a bar, which is reached at the number `need`. */
export interface Goal extends Prize {
  need: number;
  state: RewardState;
}
const DISC = 60;

const disc = () =>
  area({ width: DISC, height: DISC }, [
    group('idle', image('spriteIdle', DISC, { path: '2d/ui/kit/round60-plain' }), { x: 0, y: 0 }),
    group('ready', image('spriteReady', DISC, { path: '2d/ui/kit/round60-main' }), { x: 0, y: 0 }),
    image('icon', 38, { x: 0, y: 3 }),
    group('taken', icon('check-mark-button', 24), { x: 20, y: 18 }),
    group('video', icon('clapper-board', 24), { x: 20, y: 18 }),
    text('need', 'number', { x: 0, y: -44 }),
  ]);
type Disc = ReturnType<typeof makeDisc>;
const makeDisc = () => partsOf(disc());

/** A bar that fills, with rewards where they are reached. */
export class RewardStrip extends Component {
  fOnTake: ((index: number) => void) | null = null;
  private bar!: ProgressBar;
  private readonly discs: Disc[] = [];

  use(progress: ProgressBar): void {
    this.bar = progress;
  }
  /** `most`: number at which the bar is full; if missing, that of the last reward. */
  show(goals: readonly Goal[], have: number, most = goals.at(-1)?.need ?? 1): void {
    this.bar.progress = have / most;
    for (let i = this.discs.length; i < goals.length; i++) this.discs.push(this.addDisc(i));
    for (const [i, one] of this.discs.entries()) {
      const goal = goals[i];
      one.node.active = goal !== undefined;
      if (!goal) continue;
      const bOpen = goal.state === 'ready' || goal.state === 'video';
      one.node.x = this.node.width * (goal.need / most - 0.5);
      one.icon.loadSpriteFrameAdaptDouble(goal.icon);
      one.icon.node.opacity = goal.state === 'locked' ? 120 : 255;
      one.need.string = String(goal.need);
      one.ready.active = bOpen;
      one.idle.active = !bOpen;
      one.taken.active = goal.state === 'taken';
      one.video.active = goal.state === 'video';
      stopTweens(one.node);
      one.node.scale = 1;
      if (bOpen) CustomTween.scaleForever(one.node);
    }
  }
  private addDisc(index: number): Disc {
    const one = makeDisc();
    const button = one.node.addComponent(ScleableButton);
    // The disc grows and shrinks while it waits, so a tap must not scale it as well.
    button.setActionEnable(false);
    button.registerOnTouchCallback(() => one.ready.active && this.fOnTake?.(index));
    this.node.addChild(one.node);
    return one;
  }
}

/** Rewards along a bar: `this.strip.show([{ need: 3, icon, state: 'taken' }, …], 5)`. */
export const rewardStrip = <const N extends string>(field: N, look: Place & { width: number }): Piece<{ [K in N]: RewardStrip }> =>
  piece(() => {
    const node = new Node().setContentSize(look.width, 116);
    const { bar: progress, node: track } = partsOf(bar('bar', { width: look.width, height: 18 }));
    node.addChild(track);
    const control = node.addComponent(RewardStrip);
    control.use(progress);
    return name(settle(node, { ...look, height: 116 }), field, control, look);
  });
