import { sellGrid } from '@/kit/sellGrid';

export default sellGrid('换面粉', { who: 'NPCNoodles', says: '菜给我，面给你。加不加辣？' }, 'sheaf-of-rice');
