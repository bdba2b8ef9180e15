import { BuildingBase } from '@/world/actors/BuildingBase';
import { registerPart, SavePointPart } from './SavePointPart';

/** The back half of the star: the ring behind the player, and the light that rises from it. */
export class BuildingSavePointBack extends SavePointPart {
  /** Does nothing, because the front half sets the position of the back half. */
  override loadBaseData(): void {}
}
BuildingBase.registerNpcLogicEntity('BuildingSavePointBack', BuildingSavePointBack);
registerPart('BuildingSavePointBack', 'savePointBack', 'idle01_b', (spine) => spine.trySetMix('bianda_b', 'idle02_b', 0.1));
