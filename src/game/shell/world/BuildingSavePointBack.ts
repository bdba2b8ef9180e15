import { BuildingBase } from '@/world/actors/BuildingBase';
import { registerPart, SavePointPart } from './SavePointPart';

/** The ring behind a player on the star, and the light that rises from it. */
export class BuildingSavePointBack extends SavePointPart {
  /** The ring lies where the star does. */
  override loadBaseData(): void {}
}
BuildingBase.registerNpcLogicEntity('BuildingSavePointBack', BuildingSavePointBack);
registerPart('BuildingSavePointBack', 'savePointBack', 'idle01_b', (spine) => spine.trySetMix('bianda_b', 'idle02_b', 0.1));
