import { dateOf, MINUTE, partsOf, timeOf } from './calendar.ts';
import { TxtCoreContents as T } from './frameTexts.ts';
import { checkAddZone, format } from './numberFormats.ts';
import { TimeUtil } from './TimeUtil.ts';

// ---- how long: milliseconds

/** 26:05:09. Bitmap fonts draw the colon in place of the letter m. */
export function time(ms = 0, fontForm = false): string {
  const { days, hours, minutes, seconds } = partsOf(Math.max(ms, 0));
  return [days * 24 + hours, minutes, seconds].map(format).join(fontForm ? 'm' : ':');
}

/** 3天4小时05分06秒, without leading days and hours that are 0. */
export function alltime_day(ms: number, withSeconds = true, noPad = false): string {
  const { days, hours, minutes, seconds } = partsOf(ms);
  const isShort = ms < MINUTE;
  const minuteText = checkAddZone(minutes, noPad);
  let text = minuteText + T.FEN;
  if (days) text = days + T.DAY + hours + T.HOUR + text;
  else if (hours) text = hours + T.HOUR + text;
  else if (minuteText === '0') text = '';
  if (!seconds || !(withSeconds || isShort)) return text;
  return text + checkAddZone(seconds, noPad || isShort) + T.SECOND;
}

/** Days and hours, or else only hours, or else only minutes: 3天4小时, 4小时, 05分. */
export function alltime_day1(ms: number): string {
  const { days, hours, minutes } = partsOf(ms);
  if (days) return days + T.DAY + hours + T.HOUR;
  return hours ? hours + T.HOUR : format(minutes) + T.FEN;
}

/** The countdown of activities: 3天4小时, 4小时5分, 5分6秒, 6秒. */
export function activityTime(ms: number): string {
  const { days, hours, minutes, seconds } = partsOf(Math.max(ms, 0));
  if (days) return days + T.DAY + hours + T.HOUR;
  if (hours) return hours + T.HOUR + minutes + T.FEN;
  return (minutes ? minutes + T.FEN : '') + seconds + T.SECOND;
}

const countedUnits = (ms: number): string[] => {
  const { days, hours, minutes, seconds } = partsOf(ms);
  const units: [number, string][] = [
    [days, T.DAY],
    [hours, T.HOUR],
    [minutes, T.MINUTE],
    [seconds, T.SECOND],
  ];
  return units.filter(([count]) => count).map(([count, unit]) => count + unit);
};

/** Every unit that isn't 0: 1小时1分钟1秒. */
export const alltime1 = (ms: number): string => countedUnits(ms).join('');

/** How long ago, in the largest unit: 3天前. */
export const alltime_space = (ms: number): string => (countedUnits(Math.max(ms, 0))[0] ?? `0${T.SECOND}`) + T.QIAN;

// ---- when: moments in milliseconds

/** A date and a time. The layouts: 0 2024年04月05日  06:07:08, 1 with hyphens, 2 the date alone, 3 with points, 4 04月05日 06:07. */
export function alltime(moment: number, dayFirst = false, layout = 0): string {
  const { year, ...date } = dateOf(moment);
  const [month, day, hour, minute, second] = [date.month, date.day, date.hour, date.minute, date.second].map(format);
  const clock = `${hour}:${minute}:${second}`;
  if (dayFirst) return `${T.RI} ${day} ${T.YUE} ${month} ${T.NIAN} ${year}  ${clock}`;
  const written = `${year}${T.NIAN}${month}${T.YUE}${day}${T.RI}`;
  const layouts: Record<number, string> = {
    1: `${year}-${month}-${day}  ${clock}`,
    2: written,
    3: `${year}.${month}.${day}  ${clock}`,
    4: `${month}${T.YUE}${day}${T.RI} ${hour}:${minute}`,
  };
  return layouts[layout] ?? `${written}  ${clock}`;
}

/** 3月05日. */
export function alltime0(moment: number): string {
  const { month, day } = dateOf(moment);
  return month + T.YUE + format(day) + T.RI;
}

/** 06:07. */
export function time1(moment: number): string {
  const { hour, minute } = dateOf(moment);
  return `${format(hour)}:${format(minute)}`;
}

/** 2024/4/5; layout 1 with hyphens, 2 with points, 3 the month and day with a point. */
export function delimiterConvert(date: Date, layout = 0): string {
  const { year, month, day } = dateOf(date.getTime());
  return (layout === 3 ? [month, day] : [year, month, day]).join({ 1: '-', 2: '.', 3: '.' }[layout] ?? '/');
}

// ---- day keys: 5 April 2024 is 20240405, so that they compare like the days

export function getKeyByTime(moment: number): number {
  const { year, month, day } = dateOf(moment);
  return year * 10_000 + month * 100 + day;
}

/** From the server's way to write a day: 2024-04-05. */
export function getKeyByServiceKey(text: string): number {
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number);
  return year * 10_000 + month * 100 + day;
}

/** The day of a key, at the present time of day. */
export function getTimeByKey(key: number): number {
  const [year, month, day] = [Math.floor(key / 10_000), Math.floor(key / 100) % 100, key % 100];
  const { hour, minute, second } = dateOf(TimeUtil.now());
  return timeOf(Date.UTC(year, month - 1, day, hour, minute, second));
}
