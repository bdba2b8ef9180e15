import { staffNews } from './staffNews';

export default staffNews('学会了', '露一手');
