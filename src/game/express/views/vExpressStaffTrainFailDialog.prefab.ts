import { staffNews } from './staffNews';

export default staffNews('没学会', '下回再来');
