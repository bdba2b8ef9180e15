import type { Samples } from '@/play/samples';

export default { views: { vTestContractorResultDialog: () => ({ score: 100 }) } } satisfies Samples;
