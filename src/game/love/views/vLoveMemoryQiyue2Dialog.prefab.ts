import { dream } from '../scenes/dream';

export default dream('nodeQiyue', 'receipt', '和他聊聊吧', [-560, -40], 'game/memory/receipts');
