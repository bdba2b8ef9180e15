import { dream } from '../scenes/dream';

export default dream('nodeGuyuyan', 'umbrella', '和他聊聊吧', [-560, -40], 'game/memory/lent');
