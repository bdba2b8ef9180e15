import { hudPart } from '@/world/HudPart';
import type prefab from './vHudWatermark.prefab';

/** The mark of a channel that wants to be seen in every picture of the town. */
export class vHudWatermark extends hudPart<typeof prefab>() {}
