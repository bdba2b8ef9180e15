/*
 * Provides the rows that show a warden's readings, and the function that fills them in. Each row
 * joins an icon, a bar, a number and a question mark, which opens a short explanation beside
 * itself. The explanation on show is kept in one variable of the module, so all rows share it,
 * whichever view they were built into. The filling covers working time, mood and talent; the bar
 * for favour is left to the caller.
 */
import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import { bar } from '@/kit/controls';
import { piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, icon, row, say, text, touchable } from '@/kit/words';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import type { FarmWardenRow } from '../rows';
import type { vFarmWardenPowerDescItem } from './vFarmWardenPowerDescItem';

/** The explanations behind the question marks. */
const powerDesc = [
  '管理上班时，降低员工摸鱼概率。上班时限达到最高值，自动下班',
  '心情越低，员工疲劳值增加越快',
  '好感越高，体力与心情上限越高',
] as const;

/** The open explanation, and the question mark that opened it. Only one is open at a time, and a second tap closes it. */
let explained: { view: vFarmWardenPowerDescItem; by: Node } | null = null;
function explain(by: Node, text: string): void {
  // The view may have been destroyed together with the screen it was on; then it counts as closed
  // and must not be destroyed again.
  const open = explained?.view.isValid ? explained : null;
  open?.view.destroy();
  explained = null;
  // A second tap on the same mark ends here, with the explanation closed. A tap on another mark
  // goes on and opens that one's text.
  if (open?.by === by) return;
  const view = game.mgrDirector.createView('vFarmWardenPowerDescItem') as vFarmWardenPowerDescItem;
  // The explanation is a child of its question mark, so it goes away with it.
  by.addChild(view, 10_000).x = 20;
  view.fillData(text);
  explained = { view, by };
}
/**
 * The area that takes the tap is 46 by 44, larger than the plate of 26 by 26, which makes the mark
 * easier to hit.
 */
const mark = <const N extends string>(field: N) =>
  touchable(
    field,
    area({ width: 46, height: 44 }, [
      bubble('plate', [say('?', 'number', { color: color.white })], { padding: 0, width: 26, height: 26, justify: 'center', x: 0, y: 0 }),
    ]),
  );
/**
 * The callback is registered while building, because it needs the node itself: that is how a tap
 * is later known to come from the same mark.
 */
const helpButton = <const N extends string>(field: N, text: string): ReturnType<typeof mark<N>> =>
  piece(() => {
    const node = mark(field).build();
    node.getComponent(ScleableButton)!.registerOnTouchCallback(() => explain(node, text));
    return node;
  });
/**
 * The three names are literal types, so a prefab that uses the row knows its nodes by name.
 */
const reading = <const B extends string, const V extends string, const H extends string>(
  which: string,
  says: string,
  fill: number,
  barName: B,
  value: V,
  help: H,
  explains: string,
) =>
  row(
    [
      icon(which, 25),
      say(says, 'note'),
      bar(barName, { width: 102, fill }),
      text(value, 'number', { width: 88, textAlign: 'right', overflow: 'shrink' }),
      helpButton(help, explains),
    ],
    { gap: 5 },
  );

/** The warden's hours of work left today, mood, and favour for the player. */
export const wardenReadings = [
  reading('alarm-clock', '工时', color.energy, 'progressBarWorkTime', 'labelWorkTime', 'buttonWorkTimeDesc', powerDesc[0]),
  reading('mood', '心情', color.mood, 'progressBarMood', 'labelMoodAmount', 'buttonMoodDesc', powerDesc[1]),
  reading('health', '好感', color.tomato, 'progressBarFavorite', 'labelFavoriteAmount', 'buttonFavoriteDesc', powerDesc[2]),
] as const;
/**
 * What a view must have for its warden to be shown here. Views with more nodes fit as well.
 */
interface Readings {
  progressBarWorkTime: ProgressBar;
  labelWorkTime: Label;
  progressBarMood: ProgressBar;
  labelMoodAmount: Label;
  labelWardenDesc: Label;
}

/** Shows the readings and the talent of a warden, and returns the row; undefined if there is no such warden. */
export function showWarden(of: Readings, wardenId: number): FarmWardenRow | undefined {
  const row = cfg.get_farm_warden_db(wardenId);
  const warden = game.mgrFarmWorker.getWardenInforByWardenId(wardenId);
  if (!row || !warden) return undefined;
  // The bar stays between empty and full, while the number is only kept from going below 0. With a
  // most of 100, a value of 120 gives a full bar and "120.0/100.0", and -3 gives an empty bar and
  // "0.0/100.0".
  const show = (bar: ProgressBar, label: Label, value: number, most: number): void => {
    bar.progress = Math.min(1, Math.max(0, value) / most);
    label.string = `${Math.max(0, value).toFixed(1)}/${most.toFixed(1)}`;
  };
  show(of.progressBarWorkTime, of.labelWorkTime, warden.workDuration, warden.curMaxWorkDuration);
  show(of.progressBarMood, of.labelMoodAmount, warden.mood, warden.curMaxMood);
  // Only the first talent is described, by its entry under 1. If any step of the lookup finds
  // nothing, the label says that there is none.
  of.labelWardenDesc.string = game.mgrFarmWorker.talentConfigs[row.talents[0] ?? 0]?.[1]?.desc ?? '无';
  return row;
}
