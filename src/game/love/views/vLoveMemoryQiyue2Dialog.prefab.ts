import { dream } from '../scenes/dream';

export default dream('nodeQiyue', 'receipt', '和他聊聊吧', [-170, 110], 'game/memory/receipts');
