import { countDialog } from '@/kit/countDialog';

export default countDialog('货物装载', { who: 'StationMaster', says: '过秤了，手别按在上面。' }, '确 定', { count: '货物数量：', total: '货物金额' });
