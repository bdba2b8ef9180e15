/*
 * Adds a cave test that holds while the player is in the garden.
 */
import { ZV2DLight } from '@/world/light/ZV2DLight';
import { game } from '@/zvframework/game';

ZV2DLight.caves.push(() => game.mgrPeachGarden.isInPeachGarden());
