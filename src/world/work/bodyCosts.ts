import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { group, icon, row, say, text } from '@/kit/words';
import { game } from '@/zvframework/game';
import { type Toll, tellHome } from './toll';

const GAIN = 0x34b83c;
const COST = 0xc82b2b;

const cost = <const P extends string, const L extends string>(prop: P, label: L, which: string, name: string) =>
  group(prop, row([icon(which, 24), say(name, 'label'), text(label, 'number')], { gap: 4 }));

/** What a job does to mood, fullness and health, for the dialog that leads into it. `showBodyCosts` fills it in. */
export const bodyCosts = () =>
  [
    cost('spriteProp1', 'labelProp1', 'mood', '心态'),
    cost('spriteProp2', 'labelProp2', 'food', '饱腹'),
    cost('spriteProp3', 'labelProp3', 'health', '健康'),
  ] as const;

/** A line about how full the player will be after the shift. */
export const homecoming = () => text('labelLeft', 'note');

type BodyCosts = Record<`spriteProp${1 | 2 | 3}`, Node> & Record<`labelProp${1 | 2 | 3}` | 'labelLeft', Label>;

/** Shows how mood, fullness and health change in the shift, by the work and by the hours that pass. */
export function showBodyCosts(view: BodyCosts, toll: Toll): void {
  const { hours, full, health, feel = 0 } = toll;
  const [mood = 0, eaten = 0, weakness = 0] = game.mgrPlayerState.foresee([feel, full, health], hours);
  showChange(view.spriteProp1, view.labelProp1, mood);
  showChange(view.spriteProp2, view.labelProp2, eaten);
  showChange(view.spriteProp3, view.labelProp3, weakness);
  view.labelLeft.string = tellHome(toll);
}

function showChange(node: Node, label: Label, change: number): void {
  node.active = change !== 0;
  label.string = change > 0 ? `+${change}` : String(change);
  label.node.color = change > 0 ? GAIN : COST;
}
