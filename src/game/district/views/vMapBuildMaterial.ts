import { MaterialCell } from './materialCell';

/** A material in the price of a shop. */
export class vMapBuildMaterial extends MaterialCell {}
