import { deskCell } from '../desk';

export default deskCell(98, 98, 62);
