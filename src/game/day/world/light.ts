import { populate } from '@/world/control/population';
import { ZV2DLight } from '@/world/light/ZV2DLight';

populate('game', ({ node }) => void node.addComponent(ZV2DLight));
