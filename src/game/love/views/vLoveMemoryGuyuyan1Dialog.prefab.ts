import { dream } from '../scenes/dream';

export default dream('nodeGuyuyan', 'umbrella', '把伞还给她', [-60, -560], 'game/memory/lent');
