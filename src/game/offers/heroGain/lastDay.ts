/** On the last day of a hero-gain activity, a login reminds the player of it. */
import { DAY } from '../../../core/calendar.ts';
import { getStorage, setStorage } from '../../../core/edition.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { getKeyByTime } from '../../../core/timeFormats.ts';
import { openActivity } from '../../city/places.ts';
import { Reminder } from '../../common/Reminder.ts';

const kinds = ['HeroGainOneService', 'HeroGainTwoService'] as const;
type Kind = (typeof kinds)[number];

/** Where the device remembers the day on which the player wants no more reminders. */
const keyOf = (kind: Kind): string => `notToday${kind}${getInstance('UserDataModel').user_id}`;
const today = (): string => String(getKeyByTime(TimeUtil.now()));
const isUnwanted = (kind: Kind): boolean => getStorage(keyOf(kind)) === today();

export class HeroAndInvestActivityFinish extends Reminder {
  constructor({ kind, activityId }: { kind: Kind; activityId: number }) {
    super('HeroGain/HeroAndInvestActivityFinish', {
      award: getInstance(kind).getPanelAward(activityId),
      notToday: { get: () => isUnwanted(kind), set: (isOn) => setStorage(keyOf(kind), isOn ? today() : '') },
      go: () => openActivity(activityId),
    });
  }
}
registerView('HeroAndInvestActivityFinish', HeroAndInvestActivityFinish);

/** At the login no run is announced yet, so whether one ends today is asked when the reminder's turn comes. */
export function remindOfLastDay(): void {
  for (const kind of kinds) remindOf(kind);
}
/** Adds a reminder to the turns of pop-ups. When it shows, it adds one for the next run that ends today. */
function remindOf(kind: Kind, told: readonly number[] = []): void {
  getInstance('ViewControl').addInTurn(() => {
    const service = getInstance(kind);
    const endsToday = (id: number): boolean => (service.runOf(id)?.getCountdown() ?? DAY) < DAY;
    const activityId = service.openIds().find((id) => endsToday(id) && !told.includes(id));
    if (!activityId || isUnwanted(kind)) return undefined;
    remindOf(kind, [...told, activityId]);
    return makeView('HeroAndInvestActivityFinish', { kind, activityId });
  });
}
