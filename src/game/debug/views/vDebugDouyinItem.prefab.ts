import { blueButton } from '@/kit/words';

export default blueButton('buttonItem', '关 闭', { label: 'labelDesc', width: 156, size: 15 });
