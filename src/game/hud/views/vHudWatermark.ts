import { hudPart } from '@/world/HudPart';
import type prefab from './vHudWatermark.prefab';

/** The watermark that one channel requires. */
export class vHudWatermark extends hudPart<typeof prefab>() {}
