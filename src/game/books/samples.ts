import type { Samples } from '@/play/samples';

export default {
  views: { vBookInfoDialog: () => ({ itemId: 112006010 }), vBookInfoItem: () => ({ data: { icon: '', title: '', text: '' } }) },
} satisfies Samples;
