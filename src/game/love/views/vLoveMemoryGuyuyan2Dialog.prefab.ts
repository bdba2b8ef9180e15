import { dream } from '../scenes/dream';

export default dream('nodeGuyuyan', 'umbrella', '和他聊聊吧', [-170, 110], 'game/memory/lent');
