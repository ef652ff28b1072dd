import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Affair as AssistantAffair, Choice } from '../../task/assistant/affairs.ts';
import type { BuildRow } from '../hall/GuildHallService.ts';
import { isMember } from '../hall/membership.ts';
import { type Affair, stateOf } from './affair.ts';

/** The assistant's first option runs all affairs, the second only those of the quality that `taskOn` names. */
const ALL = 1;
const USUAL_QUALITY = 4;

const affairs = () => getInstance('GuildAffairService');

function waiting({ option, taskOn }: Choice): Affair[] {
  const idle = affairs()
    .getArr()
    .filter((it) => stateOf(it) === 'idle');
  const quality = ParseData(taskOn)[3]?.[1] || USUAL_QUALITY;
  return option === ALL ? idle : idle.filter(({ config }) => config.quality === quality);
}

/** The assistant starts the affairs, one at a time, the best first. */
export const guildAffairs: AssistantAffair = {
  isOffered: () => isMember(),
  steps: (choice) => waiting(choice).length,
  step(choice) {
    const [next] = waiting(choice);
    if (next) affairs().start(next.id);
  },
};

const isFree = ({ cost }: BuildRow): boolean => !cost.includes(':');
/** Today's builds that are left to do: all free ones, and as many others as the option pays for. */
function builds({ option }: Choice): BuildRow[] {
  const left = Table.getAll('associationBuildConfig').filter(
    ({ buildNum }) => buildNum > getInstance('GuildHallService').num,
  );
  return left.slice(0, left.filter(isFree).length + option - 1);
}

/** The assistant builds at the guild hall: first for free, then for ingots. */
export const guildBuilds: AssistantAffair = {
  isOffered: () => isMember(),
  steps: (choice) => builds(choice).length,
  prices: (choice) =>
    builds(choice)
      .filter((row) => !isFree(row))
      .map(({ cost }) => cost),
  step: () => getInstance('GuildHallService').build(),
};
