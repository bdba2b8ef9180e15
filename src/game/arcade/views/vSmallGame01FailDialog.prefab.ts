import { doorEnd } from '../doorEnd';

export default doorEnd('门开了', '（他把脚抬了抬。）……有风吧？', 'wow', '再顶一分钟');
