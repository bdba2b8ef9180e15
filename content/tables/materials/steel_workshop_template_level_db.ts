import { rows } from '@/cfg';

export default rows('steel_workshop_template_level_db', 'screens', [
  { id: 1, price: 10, forTown: 22 },
  { id: 2, price: 14, forTown: 30 },
  { id: 3, price: 21, forTown: 40 },
]);
