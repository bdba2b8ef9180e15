import { rows } from '@/cfg';

// Classmates who answer beside the player. Some are quick and often wrong, others slow and mostly right; on average they know half of the answers.
export default rows('learn_dummy_db', 'screens', [
  { id: 1, name: '柳小顺', figure: 'NPCBrickWorker2', least: 7, most: 10, knows: 50 },
  { id: 2, name: '小飞', figure: 'DeliveryPerson', least: 6, most: 8, knows: 30 },
  { id: 3, name: '高老三', figure: 'NPCBrickWorker3', least: 7, most: 11, knows: 45 },
  { id: 4, name: '闵师傅', figure: 'NPCBrickWorker4', least: 9, most: 12, knows: 80 },
  { id: 5, name: '石大勇', figure: 'NPCBrickWorker1', least: 7, most: 9, knows: 40 },
]);
