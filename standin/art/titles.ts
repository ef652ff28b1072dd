/** Lettering: what is written in the pictures that are words. */
const DIGITS = '零一二三四五六七八九十';

/** Chinese numeral up to 99. */
export function numeral(number: number): string {
  const [tens, ones] = [Math.floor(number / 10), number % 10];
  if (!tens) return DIGITS[ones]!;
  return `${tens > 1 ? DIGITS[tens] : ''}十${ones ? DIGITS[ones] : ''}`;
}

/** The words of each picture, by its path without the ending. */
export const TITLES: Readonly<Record<string, string>> = {
  'Atlas/Atlas_img1': '凡品',
  'Atlas/Atlas_img2': '良品',
  'Atlas/Atlas_img3': '珍品',
  'Atlas/Atlas_img4': '绝品',
  'Atlas/Atlas_img5': '神品',
  'DayCopy/DayCopyTitle0': '金币副本',
  'DayCopy/DayCopyTitle1': '魂丹副本',
  'DayCopy/DayCopyTitle2': '英雄副本',
  'DayCopy/DayCopyTitle3': '法宝副本',
  'DayCopy/DayCopyTitle4': '神骨副本',
  'DayCopy/DayCopyTitle5': '坐骑副本',
  'Hero/img_heroUp_type_1': '突破成功',
  'Hero/img_heroUp_type_2': '升星成功',
  'JingJieOrder/jjorderImg1': '境界战令',
  'JingJieOrder/jjorderImg2': '进阶战令',
  'JingJieOrder/jjorderImg3': '至尊战令',
  'LimitGift/LimitGift_yq1': '冒险助力',
  'LimitGift/LimitGift_yq2': '英雄助力',
  'LimitGift/LimitGift_yq3': '突破助力',
  'LimitGift/LimitGift_yq4': '通关贺礼',
  'LimitGift/LimitGift_yq5': '登塔贺礼',
  'LimitGift/LimitGift_yq6': '修行贺礼',
  'LimitGift/LimitGift_yq7': '名将贺礼',
  'LimitGift/LimitGift_yq8': '寻宝助力',
  'LimitGift/LimitGift_yq9': '限时贺礼',
};

/** Titles that stand over a whole page, beside its currencies. */
export const PAGE_TITLES: Readonly<Record<string, string>> = {
  'Activity/activity_title61': '烽火连城',
  'AsgardIndiana/AsgardIndiana_img19': '仙宫寻宝',
  'Recruit1/RecruitImg18': '封将台',
  'RecruitMount/wuxingzhaohuan': '五行召唤',
  'Shrine/shrineImg': '往生庙',
  'Tower/towerImg': '通天塔',
  'Tower/towerImg2': '九天之境',
  'Tower/towerImg3': '昆仑之柱',
  'Tower/towerImg4': '洪荒之域',
  'Tower/towerImg5': '阴阳神宫',
  'Tower/towerImg6': '噩梦塔',
};
