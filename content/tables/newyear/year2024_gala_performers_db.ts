import { company, performerId } from '#content/goods/newyear/gala/stage';
import { rows } from '@/cfg';

export default rows(
  'year2024_gala_performers_db',
  'common',
  Object.values(company).map((spineId, i) => ({
    id: i + 1,
    performerId: i + 1,
    spineId,
    ...((spineId === company.dove || spineId === company.cat) && { paoHeight: 150 }),
    // The two performers of the dragon share one costume.
    ...(i + 1 === performerId('tail') && { sewnTo: performerId('head') }),
  })),
);
