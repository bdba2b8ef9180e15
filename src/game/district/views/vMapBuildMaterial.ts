import { MaterialCell } from './materialCell';

/** What a shop costs. */
export class vMapBuildMaterial extends MaterialCell {}
