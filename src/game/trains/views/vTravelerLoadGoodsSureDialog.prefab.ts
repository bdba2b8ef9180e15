import { countDialog } from '@/kit/countDialog';

export default countDialog('货物装载', '确 定');
