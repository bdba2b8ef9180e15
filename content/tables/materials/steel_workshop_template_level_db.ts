import { rows } from '@/cfg';

export default rows('steel_workshop_template_level_db', 'screens', [
  { id: 1, price: 7, forTown: 12 },
  { id: 2, price: 11, forTown: 16 },
  { id: 3, price: 16, forTown: 20 },
]);
