/**
 * Chinese names of four temples, each under its text key.
 */
export const texts = {
  ZIWEISHANDIAN: '紫微神殿',
  ZHONGTIANSHENDIAN: '中天神殿',
  NANDOUSHENDIAN: '南斗神殿',
  BEIDOUSHENDIAN: '北斗神殿',
};
