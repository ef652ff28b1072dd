import { type Player, part } from '../../area.ts';

/**
 * Remembers what the player sets for a contest, such as the order of his team, because a match that is over keeps the
 * setting with which it was fought. Call `keep` before each change; `at` returns the setting of a certain time.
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
