import { list } from '@/kit/list';
import { phonePage } from '@/kit/phoneApp';
import { hex } from '@/kit/style';

export default phonePage({ title: '亮相', tint: hex('#e0608a') }, [list('nodeList', { width: 288, height: 388, cell: [282, 92], gap: 6 })]);
