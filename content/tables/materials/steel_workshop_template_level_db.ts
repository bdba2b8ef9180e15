import { rows } from '@/cfg';

export default rows('steel_workshop_template_level_db', 'screens', [
  { id: 1, price: 10 },
  { id: 2, price: 14 },
  { id: 3, price: 21 },
]);
