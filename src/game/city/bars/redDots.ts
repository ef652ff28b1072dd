import { getInstance } from '../../../core/registry.ts';
import { isWaitingAt } from '../places.ts';

type Ask = () => boolean;
const any = (asks: readonly Ask[]): boolean => asks.some((ask) => ask());

const forging: Ask = () => getInstance('EquipForgingService').getRed();
const tower: Ask = () => getInstance('TowerService').getRed();
const serverBoss: Ask = () => getInstance('ServerBossService').getRed();
const summons: Ask = () => getInstance('RecruitMountService').allRed();
const merchant: Ask = () => getInstance('MysteryStoreService').getRed();

const lead: readonly Ask[] = [
  () => getInstance('LeadActorService').getRedPoint(),
  () => getInstance('LeadRealmService').getRedPoint(),
  () => getInstance('FashionService').setRed(),
  () => getInstance('LeadingTitleService').allRed(),
  () => getInstance('LeadingRoleService').getRed(),
  () => getInstance('PublicGame2Fun').wuDaoRedPoint(),
];
/** The red dots of the contests in the arena building. They are asked in this order until one is lit. */
const contests: readonly Ask[] = [
  () => getInstance('ArenaService').getRedPoint(),
  () => isWaitingAt('championship'),
  () => getInstance('PublicGame2Fun').getKFSRed(),
  () => getInstance('DefenseService').allRed(),
  () => getInstance('PublicGame2Fun').getThPeRedPoint(),
  () => getInstance('PublicGame2Fun').getWZallRed(),
  () => getInstance('PublicGame2Fun').getTeamZBred(),
  () => getInstance('PublicGame2Fun').getHuangChengZbred(),
  () => getInstance('PublicGame2Fun').redAllLDLT(),
];

/** Whether something waits behind the buttons of the bars and of the city. */
export const redDots = {
  tower,
  summons,
  merchant,
  contests: () => any(contests),
  city: () => any([forging, tower, serverBoss, summons, merchant]),
  lead: () => any(lead),
  trials: () => isWaitingAt('trials'),
  heroes: () => getInstance('HeroService').getRedPoint(),
  cultivation: () => cultivation.some(isWaitingAt),
} satisfies Record<string, Ask>;

/** The places of the cultivation menu, in their order. */
export const cultivation = [
  'mounts',
  'talismans',
  'relics',
  'children',
  'warSouls',
  'machines',
  'totems',
  'codex',
] as const;
