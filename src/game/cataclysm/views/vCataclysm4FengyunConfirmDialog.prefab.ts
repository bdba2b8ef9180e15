import { countDialog } from '@/kit/countDialog';

export default countDialog('收下它', '换', { count: '要几个', total: '一共' }, 'cyclone');
