/** The dial of the star maps: where its sites lie. */
export const DIAL = { radius: 250, size: 660 } as const;

/** Where a site lies on a ring around 0, 0. The first site is at the top. */
export function sitePoint(site: number, sites: number): { x: number; y: number } {
  const angle = ((site - 1) / sites) * 2 * Math.PI;
  return { x: Math.sin(angle) * DIAL.radius, y: -Math.cos(angle) * DIAL.radius };
}
