import { countDialog } from '@/kit/countDialog';

export default countDialog('批发', { who: 'p10', says: '整车走，我帮你推一把。', at: 'warehouse' }, '装车');
