/*
 * Builds two places for items with their amounts, and fills them from a list of pairs.
 */
import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { group, image, row, text } from '@/kit/words';

const PLACES = [1, 2] as const;
type Place = (typeof PLACES)[number];
/**
 * These names match the ones that `thing` builds, so a view whose prefab contains `trialThings`
 * can be passed as `parts`.
 */
type Parts = { [K in `nodeThing${Place}`]: Node } & { [K in `spriteThing${Place}`]: Sprite } & { [K in `labelThing${Place}`]: Label };

const thing = <const N extends Place>(n: N) =>
  group(`nodeThing${n}`, row([image(`spriteThing${n}`, 34), text(`labelThing${n}`, 'number')], { gap: 2 }));
/** Shows what is lent for a trial, or given after it: at most two items. */
export const trialThings = () => row([thing(1), thing(2)], { gap: 12, height: 36 });

export function showThings(parts: Parts, things: readonly (readonly [itemId: number, amount: number])[]): void {
  for (const n of PLACES) {
    // For `[[1001, 30]]` the second place gets `[0, 0]` and is hidden unless item 0 has an icon.
    // Pairs after the second are ignored.
    const [itemId, amount] = things[n - 1] ?? [0, 0];
    const icon = cfg.get_item_template_db(itemId)?.icon;
    parts[`nodeThing${n}`].active = icon !== undefined;
    if (icon) show(parts[`spriteThing${n}`], icon);
    parts[`labelThing${n}`].string = `x${amount}`;
  }
}
