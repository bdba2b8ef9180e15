import { countDialog } from '@/kit/countDialog';

export default countDialog('批量出售', { who: 'NPCWoodSeller', says: '一根一根敲，我听着呢。' }, '卖掉');
