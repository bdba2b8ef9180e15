import { farmCell } from '../pieces/farmCell';

export default farmCell();
