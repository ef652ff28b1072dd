/** The effects that show blows, helps and states. The number in a file's name chooses its shape and its colour. */
import { Anchor, LogicType, Scope } from '../../../src/game/battle/core/vocabulary.ts';
import type { Row } from '../../../src/schema/types.ts';
import type { Rows } from '../../area.ts';

/** The `type` of an effect: where it is played. */
const [ON_TARGET, MISSILES, ON_CAMP] = [1, 3, 5];

const blows = {
  cut: 10,
  frostCut: 5,
  darkCut: 25,
  fire: 1,
  ghostFire: 6,
  venom: 11,
  ice: 2,
  thunder: 3,
  goldBolt: 8,
  palm: 4,
  redPalm: 14,
};
const helps = { dome: 8, blueDome: 4, blessing: 1, goldBlessing: 5, circle: 2, darkCircle: 6, redCircle: 10, wisp: 3 };
/** Effects that stay on a unit as long as a buff lasts. */
const states = [
  ...['stun', 'freeze', 'sleep', 'silence', 'taunt', 'confusion'],
  ...['poison', 'burn', 'shield', 'bell', 'curse', 'rage', 'regrowth'],
] as const;

/** For each blow and help, the shape of a big skill that is made of it, and the colour of that and of its missile. */
const bigSkillLooks: Record<keyof typeof blows | keyof typeof helps, string> = {
  cut: 'blades_gold',
  frostCut: 'blades_blue',
  darkCut: 'blades_violet',
  ice: 'glacier_blue',
  fire: 'meteors_red',
  ghostFire: 'meteors_violet',
  venom: 'meteors_green',
  thunder: 'storm_violet',
  goldBolt: 'storm_gold',
  palm: 'nova_gold',
  redPalm: 'nova_red',
  dome: 'grace_gold',
  blueDome: 'grace_blue',
  blessing: 'grace_green',
  goldBlessing: 'grace_gold',
  circle: 'nova_blue',
  darkCircle: 'nova_violet',
  redCircle: 'nova_red',
  wisp: 'grace_violet',
};
/** What an attack effect adds to the id of the blow that it leads up to. */
const Attack = { missile: 200, onOne: 300, onCamp: 400 } as const;

function numbered<Name extends string>(names: readonly Name[], firstId: number): Record<Name, number> {
  return Object.fromEntries(names.map((name, index) => [name, firstId + index])) as Record<Name, number>;
}

/** Ids of `effectConfig` by name. */
export const Blow = numbered(Object.keys({ ...blows, ...helps }) as (keyof typeof bigSkillLooks)[], 101);
export const State = numbered(states, 201);

/** What flies or breaks out between a figure's action and its blow; 0: nothing. */
export function attackEffectOf(step: Partial<Row<'skillLogicConfig'>>, opensBigSkill: boolean): number {
  const { action = '0', type, walk, scope, anchor, scopeNum } = step;
  const blow = step.hitEffcet || Blow.goldBlessing;
  if (action === '0') return 0;
  const isOnOne = scope === Scope.any && anchor !== Anchor.all && scopeNum === 1;
  if (opensBigSkill) return blow + (isOnOne ? Attack.onOne : Attack.onCamp);
  return type === LogicType.damage && !walk ? blow + Attack.missile : 0;
}

const row = (id: number, file: string, isRepetition = 0) => ({
  id,
  type: ON_TARGET,
  image: `image/SkillEffect/${file}`,
  isRepetition,
  size: '0',
  zoom: 1,
  background: '0',
});
const rowsFor = <Name extends string>(
  pictures: Record<Name, number>,
  make: (name: Name, number: number) => ReturnType<typeof row>,
) => Object.entries<number>(pictures).map(([name, number]) => make(name as Name, number));

/** In the skin of the setting sun, the archer's arrows burn and his big skill is a golden burst. */
const SETTING_SUN = 2002;
const sunEffects = [
  [Blow.goldBolt + Attack.missile, Blow.fire + Attack.missile],
  [Blow.fire + Attack.onCamp, Blow.palm + Attack.onCamp],
];

export const rows: Rows = {
  skinSkillConfig: [
    {
      id: 1,
      skinId: SETTING_SUN,
      changeAction: '0',
      changeBuffAndSummonAction: '0',
      effectId: sunEffects.map((pair) => pair.join(':')).join('#'),
    },
  ],
  effectConfig: [
    ...rowsFor(blows, (name, number) => row(Blow[name], `blow${number}.sk`)),
    ...rowsFor(helps, (name, number) => row(Blow[name], `skillbuff${number}.sk`)),
    ...states.map((name) => ({ ...row(State[name], `state_${name}.sk`, 1), isExclusive: name === 'rage' ? 1 : 0 })),
    ...Object.entries(Blow).flatMap(([name, id]) => {
      const great = bigSkillLooks[name as keyof typeof bigSkillLooks];
      return [
        { ...row(id + Attack.missile, `missile_${great.split('_')[1]}.sk`, 1), type: MISSILES },
        row(id + Attack.onOne, `small_${great}.sk`),
        { ...row(id + Attack.onCamp, `great_${great}.sk`), type: ON_CAMP },
      ];
    }),
    { ...row(20004, 'unit_dead'), size: '100:160' },
    { ...row(20002, 'enter_front'), size: '100:290' },
    { ...row(20003, 'enter_back'), size: '100:290' },
  ],
};
