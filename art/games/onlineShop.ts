/*
 * Wraps the shut and the empty blind box as 96-unit square pictures.
 */
import type { Drawing } from '../picture';
import { emptyBox, shutBox } from '../things/blindBox';

const drawn = (svg: string): Drawing => ({ width: 96, height: 96, svg });

const onlineShop = { box: drawn(shutBox), boxOpen: drawn(emptyBox) };
export default onlineShop;
