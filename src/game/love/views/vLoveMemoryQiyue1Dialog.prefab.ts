import { dream } from '../scenes/dream';

export default dream('nodeQiyue', 'receipt', '问她要一张收据', [100, -150], 'game/memory/receipts');
