/*
 * Builds a card for one festival task and fills it from the task's table row and its current
 * progress. `taskCard` lays out the parts, adds the component to their root node and passes them
 * on through `use`; `show` writes into those parts, so it has to come later. The same card can
 * show another task afterwards. Touches are only reported, with the id of the task shown last, to
 * two callbacks that may stay null.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { name, type Place, settle } from '@/kit/build';
import { partsOf } from '@/kit/partsOf';
import { type Piece, piece } from '@/kit/piece';
import { area, bubble, group, image, mainButton, plainButton, say, text } from '@/kit/words';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

const CARD = { width: 212, height: 330 } as const;
const SIDE = 48;

/**
 * `n` keeps its literal type, so the names come out as `reward1`, `icon2` and so on, and `show`
 * can reach them as typed fields.
 */
const prize = <const N extends 1 | 2>(n: N, x: number) =>
  group(
    `reward${n}`,
    area({ width: 90, height: 96 }, [
      image(`icon${n}`, 54, { x: 0, y: 18 }),
      text(`amount${n}`, 'number', { x: 26, y: -2 }),
      text(`name${n}`, 'note', { width: 90, textAlign: 'center', overflow: 'shrink', x: 0, y: -32 }),
    ]),
    { x, y: -22 },
  );
const parts = () =>
  partsOf(
    area(CARD, [
      bubble('card', [], { ...CARD, x: 0, y: 0 }),
      text('desc1', 'title', { width: 178, textAlign: 'center', x: 0, y: 116 }),
      text('desc2', 'number', { x: 0, y: 58 }),
      prize(1, -SIDE),
      prize(2, SIDE),
      mainButton('buttonReceive', '领取', { width: 170, height: 58, x: 0, y: -116 }),
      plainButton('noFinish', '前往', { width: 150, x: 0, y: -116 }),
      group('received', bubble('plateRed', [say('已领', 'heading')], { width: 116, height: 50, padding: { top: 8 } }), { x: 0, y: -112 }),
    ]),
  );

/** The card of a festival task: its progress and rewards, and a button that leads to its place. */
export class TaskCard extends Component {
  fOnReceive: ((taskId: number) => void) | null = null;
  fOnGo: ((taskId: number) => void) | null = null;
  private taskId = 0;
  private parts!: ReturnType<typeof parts>;

  use(own: ReturnType<typeof parts>): void {
    this.parts = own;
    own.received.angle = 6;
    own.buttonReceive.registerOnTouchCallback(() => this.fOnReceive?.(this.taskId));
    own.noFinish.registerOnTouchCallback(() => this.fOnGo?.(this.taskId));
  }
  /** Shows the task. If it no longer exists, hides the card. */
  show(taskId = 0): void {
    const row = cfg.get_year2024_task_db(taskId);
    this.node.active = row !== undefined;
    if (!row) return;
    // Stored only for a task that exists; a card that has just been hidden keeps its former id.
    this.taskId = taskId;
    const { parts: own } = this;
    const [done, wanted] = game.mgrTask.getBaseTaskProgress(row.baseTaskId);
    const state = game.mgrTask.getBaseTaskState(row.baseTaskId);
    const bReceived = state === E_TASK_STATE.GetedReward;
    own.desc1.string = row.title;
    // Progress is capped and rounded down: 7.8 of 5 gives (5/5), 3.9 of 5 gives (3/5). Once the
    // reward is taken, the full count appears whatever the progress says.
    own.desc2.string = `(${bReceived ? wanted : Math.floor(Math.min(done, wanted))}/${wanted})`;
    own.received.active = bReceived;
    own.buttonReceive.node.active = state === E_TASK_STATE.Finished;
    // The two buttons and the plate share the foot of the card, so the three conditions exclude
    // one another and exactly one is visible.
    own.noFinish.node.active = !bReceived && state !== E_TASK_STATE.Finished;
    for (const [i, [node, icon, amount, label]] of (
      [
        [own.reward1, own.icon1, own.amount1, own.name1],
        [own.reward2, own.icon2, own.amount2, own.name2],
      ] as const
    ).entries()) {
      // A missing second reward gives an empty list, so `itemId` is undefined and its group is
      // hidden below.
      const [itemId, count] = row.rewards[i] ?? [];
      const item = itemId ? cfg.get_item_template_db(itemId) : undefined;
      node.active = item !== undefined;
      // Set in both cases because the card may have shown a task with another number of rewards
      // before: a single one sits at 0, two at −48 and 48.
      if (row.rewards.length === 1) node.x = 0;
      else node.x = i === 0 ? -SIDE : SIDE;
      if (!item) continue;
      icon.loadSpriteFrameAdaptDouble(item.icon);
      amount.string = `x${count}`;
      label.string = item.name;
    }
  }
}

export const taskCard = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: TaskCard }> =>
  piece(() => {
    const own = parts();
    const control = own.node.addComponent(TaskCard);
    control.use(own);
    return name(settle(own.node, place), field, control, place);
  });
