/** Lettering: what is written in the pictures that are words. */
const DIGITS = '零一二三四五六七八九十';

/** Chinese numeral up to 99. */
export function numeral(number: number): string {
  const [tens, ones] = [Math.floor(number / 10), number % 10];
  if (!tens) return DIGITS[ones]!;
  return `${tens > 1 ? DIGITS[tens] : ''}十${ones ? DIGITS[ones] : ''}`;
}

/** By path without its ending. */
export const TITLES: Readonly<Record<string, string>> = {
  'ActivitySubtractionDiscounts/Asub_10': '满减优惠',
  'Adventure/AdClearance/AdClearanceTitle': '通关奖励',
  'AsgardIndiana/AsgardIndiana_img17': '仙宫奖励',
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
  'Defense/defense_title2': '战报',
  'GuildBattle/img_battle_33': '对战记录',
  'GuildYanWu/yanWu33': '竞猜记录',
  'Hero/img_heroUp_type_1': '突破成功',
  'Hero/img_heroUp_type_2': '升星成功',
  'HeroTrial/img_trial_7': '试炼奖励',
  'HeroTrial/img_trial_14': '试炼记录',
  'HeroesTried/HeroesTried_title0': '武林传奇',
  'HeroesTried/HeroesTried_title1': '通关攻略',
  'JingJieOrder/jjorderImg1': '境界战令',
  'JingJieOrder/jjorderImg2': '进阶战令',
  'JingJieOrder/jjorderImg3': '至尊战令',
  'LeadRealm/MaoXian/img_leadMX_1': '修炼速度',
  'LimitGift/LimitGift_yq1': '冒险助力',
  'LimitGift/LimitGift_yq2': '英雄助力',
  'LimitGift/LimitGift_yq3': '突破助力',
  'LimitGift/LimitGift_yq4': '通关贺礼',
  'LimitGift/LimitGift_yq5': '登塔贺礼',
  'LimitGift/LimitGift_yq6': '修行贺礼',
  'LimitGift/LimitGift_yq7': '名将贺礼',
  'LimitGift/LimitGift_yq8': '寻宝助力',
  'LimitGift/LimitGift_yq9': '限时贺礼',
  'Mount/MountTitle': '御兽园',
  'PublicSource/img_public_GongXiTitle': '恭喜获得',
  'Retrieve/retrieve_img2': '资源找回',
  'Secret/secret_tit8': '军队奖励',
  'ShuraBattlefield/ShuraBattlefield_img12': '星级宝箱',
  'ShuraBattlefield/ShuraBattlefield_img14': '修罗排行',
  'ShuraBattlefield/ShuraBattlefield_img18': '章节奖励',
  'WangZuoWar/wz_24': '战报',
  'WarMakes/WarMakes_dbTitle': '战令等级',
  'ZiNv/ziNv_title1': '心愿子女',
};

/** Those that stand over a whole page, beside its currencies. */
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
