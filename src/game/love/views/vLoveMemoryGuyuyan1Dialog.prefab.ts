import { dream } from '../scenes/dream';

export default dream('nodeGuyuyan', 'umbrella', '把伞还给她', [100, -150], 'game/memory/lent');
