import { MaterialCell } from './materialCell';

/** A material of the goods that are put on the shelf. */
export class vMapBuildGoodsMaterialItem extends MaterialCell {}
