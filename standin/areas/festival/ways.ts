/** Where the things of the festivals come from. A way's id is also its skip id. */

export const way = { stages: 4301, board: 4302, beacons: 4303, recipes: 4304, claw: 4305 } as const;

/** An event's row of `gainWayConfig`, which comes together with its page. */
export const wayTo = (id: number, text: string, activityId: number) => ({
  id,
  text,
  activityId,
  skipId: id,
  icon: 'image/gainWay/event.png',
  recommend: 1,
  showAward: '0',
});
