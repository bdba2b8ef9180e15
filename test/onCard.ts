import type { CardLine, LineKind } from '@/game/hud/cardLines';
import type { PlotMainTaskRow } from '@/game/story/rows';
import type { Play } from '@/headless';

/** Returns the tasks on the task card as rows. Only the first one shows its name there. */
export function onCard(play: Play): PlotMainTaskRow[] {
  const { shown } = Reflect.get(play.view('vHud'), 'tasks') as unknown as { shown: readonly number[] };
  return shown.filter(Boolean).map((id) => play.table('plot_main_task_db')[id]!);
}

/** Returns the lines below the tasks on the task card, by kind: `work` names the best-paid job. */
export function linesOnCard(play: Play): Partial<Record<LineKind, string>> {
  const { below } = Reflect.get(play.view('vHud'), 'tasks') as unknown as { below: readonly CardLine[] };
  return Object.fromEntries(below.map(({ kind, says }) => [kind, says]));
}

/** Taps a row of the task card, counted from 1. The tap goes to the place of the row, because most rows are too thin to take taps themselves. */
export function tapRow(play: Play, row: number): Promise<void> {
  const { x, y, width, height } = play.view('vHud')[`nodeMainTask${row}` as 'nodeMainTask1'].worldBounds;
  return play.tap({ x: x + width / 2, y: y + height / 2 });
}
