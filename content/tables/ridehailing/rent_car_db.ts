/*
 * Describes the two cars for rent. The second costs four times the rent for about a fifth more per
 * kilometre. 舒心 says that rents start at thirty, which is the lower `rentPrice`.
 */
import { rows } from '@/cfg';

export default rows('rent_car_db', 'common', [
  {
    id: 1,
    name: '小青',
    desc: '省油，听话，空调只有一档：开窗。上一位调的电台，换不掉了。',
    rentPrice: 30,
    maxSpeed: 120,
    hundredAccelerate: 7,
    hundredBrake: 36,
    tankCapacity: 60,
    fuelPerKilometer: 6,
    icon: 'bodyTeal',
    pricePerKilometer: 320,
  },
  {
    id: 2,
    name: '紫先生',
    desc: '真皮座椅，起步像接到好消息。乘客坐上来，先整理领子。',
    rentPrice: 120,
    maxSpeed: 150,
    hundredAccelerate: 6,
    hundredBrake: 30,
    tankCapacity: 60,
    fuelPerKilometer: 7,
    icon: 'bodyViolet',
    pricePerKilometer: 385,
  },
]);
