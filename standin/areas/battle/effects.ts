/** What is seen of blows, helps and states. The number in a file's name chooses its shape and its colour. */
import type { Rows } from '../../area.ts';

/** The `type` of an effect: where it is played. */
const ON_TARGET = 1;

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
/** These stay on a unit as long as a buff lasts. */
const states = {
  stun: 21,
  freeze: 12,
  sleep: 11,
  poison: 9,
  burn: 19,
  shield: 16,
  bell: 24,
  curse: 18,
  rage: 22,
  regrowth: 17,
};

function numbered<Name extends string>(pictures: Record<Name, number>, firstId: number): Record<Name, number> {
  return Object.fromEntries(Object.keys(pictures).map((name, index) => [name, firstId + index])) as Record<
    Name,
    number
  >;
}

/** Ids of `effectConfig` by name. */
export const Blow = numbered({ ...blows, ...helps }, 101);
export const State = numbered(states, 201);

const row = (id: number, file: string, isRepetition = 0) => ({
  ...{ id, type: ON_TARGET, image: `image/SkillEffect/${file}`, isRepetition },
  ...{ size: '0', zoom: 1, background: '0' },
});
const rowsFor = <Name extends string>(
  pictures: Record<Name, number>,
  make: (name: Name, number: number) => ReturnType<typeof row>,
) => Object.entries<number>(pictures).map(([name, number]) => make(name as Name, number));

export const rows: Rows = {
  effectConfig: [
    ...rowsFor(blows, (name, number) => row(Blow[name], `blow${number}.sk`)),
    ...rowsFor(helps, (name, number) => row(Blow[name], `skillbuff${number}.sk`)),
    ...rowsFor(states, (name, number) => row(State[name], `skillbuff${number}_${name}.sk`, 1)),
    { ...row(20002, 'enter_front'), size: '100:290' },
    { ...row(20003, 'enter_back'), size: '100:290' },
  ],
};
