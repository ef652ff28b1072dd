interface Way {
  /** Where the way leads. If this is left out, `skipId` is the way's own id. */
  skipId?: number;
  icon?: string;
  /** The feature that has to be open for the way, and the activity that has to run. */
  systemOpenId?: number;
  activityId?: number;
}

/** A row of `gainWayConfig`: where things come from, with a button that leads there. */
export const wayTo = (id: number, text: string, more: Way = {}) => ({
  id,
  text,
  skipId: id,
  icon: 'image/gainWay/event.png',
  recommend: 1,
  showAward: '0',
  ...more,
});
