import { rows } from '@/cfg';

const place = (id: number, pointName: string, name: string, icon: string) => ({ id, pointName, name, icon: `icon/${icon}` });

/** Places to which a car drives by itself: those that players need often, and the ends of the town. */
export default rows('car_auto_drive_target_db', 'common', [
  place(1, 'NPCHotel', '好再来宾馆', 'bed'),
  place(2, 'BuildingTalentMarket', '人才市场', 'clipboard'),
  place(3, 'NPCGongtou', '永兴工地', 'brick'),
  place(4, 'BuildingNightMarket', '老街夜市', 'steaming-bowl'),
  place(5, 'BuildingHospital', '永兴医院', 'red-heart'),
  place(6, 'school', '永兴小学', 'graduation-cap'),
  place(7, 'BuildingAgriculturalCenter', '助农中心', 'ear-of-corn'),
  place(8, 'BuildingGasStation', '加油站', 'fuel-pump'),
  place(9, 'BuildingRepair', '老板来修', 'wrench'),
  place(10, 'NPCFishMan', '永河码头', 'fish'),
  place(11, 'materialsFactory', '建材厂', 'gear'),
  place(12, 'BuildingTrainStation', '永兴站', 'locomotive'),
]);
