import { MaterialCell } from './materialCell';

/** What goods are made of. */
export class vMapBuildGoodsMaterialItem extends MaterialCell {}
