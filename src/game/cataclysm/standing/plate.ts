import type { Label } from '@/engine/label';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { calcInfluence, getInfluencePhaseConfig } from './influence';

/** Shows the player's influence, on the plate that belongs to their title. */
export function showInfluence(label: Label, plate: Sprite): void {
  const total = calcInfluence();
  label.string = String(Math.floor(total));
  plate.type = 'sliced';
  show(plate, `2d/ui/kit/${getInfluencePhaseConfig(total).bg}`);
}
