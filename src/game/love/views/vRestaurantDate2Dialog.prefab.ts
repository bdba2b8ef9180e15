import { tableForTwo } from '../table/dinnerTable';

export default tableForTwo('刀叉西餐', 'west');
