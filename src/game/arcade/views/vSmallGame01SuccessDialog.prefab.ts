import { doorEnd } from '../doorEnd';

export default doorEnd('顶住了', '茶正好喝完。……你站那儿干什么，进来坐。', 'happy', '再来一车');
