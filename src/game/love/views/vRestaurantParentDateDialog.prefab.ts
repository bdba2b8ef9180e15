import { tableForFour } from '../table/dinnerTable';

export default tableForFour('一锅永兴');
