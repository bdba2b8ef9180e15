/*
 * Makes the studio with the rebuilding progress the layout of `vRadioStation2Dialog`.
 */
import { rebuildingStudio } from '../studio';

export default rebuildingStudio;
