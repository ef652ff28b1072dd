/** The frame in which a desktop shows the game. */

/** The frame's size in pixels, or with `autoScale` its proportions, and the settings of the page around it. */
export const page = { width: 360, height: 640, autoScale: 1, background: '', playinIE11: 0 } as const;

/** Kept free around the frame. */
const AROUND = { width: 16, height: 48 } as const;
/** Part of the free height that the margins above and below the frame leave out. */
const EDGE = 16;

export interface Browser {
  userAgent: string;
  platform: string;
  hasWorkers: boolean;
}

/** Whether the game's own page suits better than the frame. `parameter`, if not empty, asks for it in the address. */
export function isPhone({ userAgent, platform }: Browser, query: string, parameter: string): boolean {
  const isAndroid = /Android|Linux/.test(platform) || userAgent.includes('Android');
  const isApple = platform.includes('Mac') || userAgent.includes('Mac OS');
  return isAndroid || isApple || (parameter !== '' && query.includes(`${parameter}=true`));
}

/** What a browser that can't run the game gets in its place. */
export function blockFor({ userAgent, hasWorkers }: Browser, mayPlayInIE11: boolean): 'tip' | 'warning' | undefined {
  if (!hasWorkers) return 'tip';
  if (userAgent.includes('Trident')) return mayPlayInIE11 ? 'warning' : 'tip';
  return userAgent.includes('MSIE') ? 'tip' : undefined;
}

/** The style that shows the frame as large as the window allows, in the middle. */
export function frameStyle(window: { width: number; height: number }): string {
  const factor = Math.min((window.width - AROUND.width) / page.width, (window.height - AROUND.height) / page.height);
  const [width, height] = page.autoScale ? [page.width * factor, page.height * factor] : [page.width, page.height];
  const [maxWidth, maxHeight] = page.autoScale ? ['initial', 'initial'] : ['calc(100% - 16px)', 'calc(100% - 62px)'];
  const margin = (window.height - height - EDGE) / 2;
  return [
    'border:none;border-radius:0',
    `margin:${margin}px auto`,
    `max-width:${maxWidth};max-height:${maxHeight}`,
    `width:${width}px;height:${height}px`,
  ].join(';');
}
