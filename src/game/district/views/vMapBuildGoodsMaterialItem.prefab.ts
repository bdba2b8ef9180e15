import { materialCell } from './materialCell';

export default materialCell;
