import { staffNews } from './staffNews';

export default staffNews('员工升级', '干得好');
