import type { CardLine, LineKind } from '@/game/hud/cardLines';
import type { PlotMainTaskRow } from '@/game/story/rows';
import type { Play } from '@/headless';

/** The tasks on the card, by their rows. Only the first one says its name there. */
export function onCard(play: Play): PlotMainTaskRow[] {
  const { shown } = Reflect.get(play.view('vHud'), 'tasks') as unknown as { shown: readonly number[] };
  return shown.filter(Boolean).map((id) => play.table('plot_main_task_db')[id]!);
}

/** What stands below them, by kind: `work` says what pays best. */
export function linesOnCard(play: Play): Partial<Record<LineKind, string>> {
  const { below } = Reflect.get(play.view('vHud'), 'tasks') as unknown as { below: readonly CardLine[] };
  return Object.fromEntries(below.map(({ kind, says }) => [kind, says]));
}

/** Taps that row, from 1 on: all but the first are thinner than a finger, and the card hears for them. */
export function tapRow(play: Play, row: number): Promise<void> {
  const { x, y, width, height } = play.view('vHud')[`nodeMainTask${row}` as 'nodeMainTask1'].worldBounds;
  return play.tap({ x: x + width / 2, y: y + height / 2 });
}
