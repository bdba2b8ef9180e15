/*
 * Makes the studio with the three extra buttons the layout of `vRadioStationDialog`.
 */
import { usualStudio } from '../studio';

export default usualStudio;
