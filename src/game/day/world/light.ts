/*
 * Adds a ZV2DLight to the populated node in both modes.
 */
import { populate } from '@/world/control/population';
import { ZV2DLight } from '@/world/light/ZV2DLight';

for (const mode of ['game', 'build'] as const) populate(mode, ({ node }) => void node.addComponent(ZV2DLight));
