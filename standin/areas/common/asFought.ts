import { type Player, part } from '../../area.ts';

/**
 * What the player sets for a contest, such as the order of his team: a match that is over was fought with what held then.
 * `keep` comes before each change, and `at` tells what held at a time.
 */
export function asFought<Setting>(name: string, present: (player: Player) => Setting) {
  const earlier = part(`${name} earlier`, () => ({ settings: [] as { until: number; setting: Setting }[] }));
  return {
    keep: (player: Player): void =>
      void earlier(player).settings.push({ until: player.now, setting: structuredClone(present(player)) }),
    at: (player: Player, time: number): Setting =>
      earlier(player).settings.find(({ until }) => time < until)?.setting ?? present(player),
  };
}
