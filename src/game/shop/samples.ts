import type { Samples } from '@/play/samples';

export default {
  views: {
    vGeneralShopDialog: () => ({ type: 1 }),
  },
} satisfies Samples;
