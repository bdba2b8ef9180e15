/*
 * Registers the garden's digging tool; the function defers reading digToolId until needed.
 */
import { toolWay } from '@/world/role/errands';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

roleWays.add(toolWay('peachGarden', () => game.mgrPeachGarden.digToolId));
