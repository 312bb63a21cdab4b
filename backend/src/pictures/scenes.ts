/** Drawn in place of the photos that families of the sample community have sent. */
const scene = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 300" width="1200" height="900">${content}</svg>`;

const sunflower = (x: number, y: number, size: number) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <path d="M0 0C4 40-4 80 0 130" stroke="#5E8C4A" stroke-width="7" fill="none"/>
    <path d="M2 70c22-18 38-12 44 4-18 8-34 8-44-4z" fill="#6FA157"/>
    <g fill="#FFBA35">${[0, 30, 60, 90, 120, 150]
      .map(angle => `<ellipse rx="36" ry="9" transform="rotate(${angle})"/>`)
      .join('')}</g>
    <circle r="16" fill="#7D4F2A"/>
  </g>`;

export const sceneSize = { width: 1200, height: 900 };

export const scenes: Record<string, string> = {
  garden: scene(`
    <rect width="400" height="300" fill="#CFE8F3"/><circle cx="330" cy="56" r="28" fill="#FFE08A"/>
    <path d="M0 190c90-40 180-30 400-8v118H0z" fill="#A9CF8D"/>
    <path d="M0 246c120-18 260-14 400 0v54H0z" fill="#9A6B45"/>
    ${sunflower(70, 120, 1)}${sunflower(150, 148, 0.8)}${sunflower(232, 112, 1.08)}${sunflower(318, 144, 0.86)}`),
  picnic: scene(`
    <rect width="400" height="300" fill="#DDF0F2"/>
    <path d="M0 150c120-44 260-36 400 0v150H0z" fill="#B5D69A"/>
    <path d="M300 70v90" stroke="#8A5A34" stroke-width="14"/><circle cx="300" cy="66" r="52" fill="#7FB069"/>
    <path d="M70 210h220l40 60H30z" fill="#FF9980"/>
    <path d="M106 210l-18 60M180 210v60M254 210l18 60M50 240h260" stroke="#fff" stroke-width="8" opacity=".75"/>
    <rect x="112" y="186" width="66" height="42" rx="8" fill="#B58650"/>
    <path d="M122 188c4-30 42-30 46 0" stroke="#8A5A34" stroke-width="6" fill="none"/>
    <circle cx="222" cy="222" r="15" fill="#F96B2A"/><circle cx="250" cy="228" r="13" fill="#C94F4F"/>`),
  pool: scene(`
    <rect width="400" height="300" fill="#FDEAD4"/><rect y="70" width="400" height="230" fill="#7CC6D8"/>
    <g stroke="#fff" stroke-width="5" stroke-dasharray="16 10" opacity=".9"><path d="M0 130h400M0 190h400M0 250h400"/></g>
    <g fill="none" stroke="#fff" stroke-width="3" opacity=".6"><path d="M40 100q14-10 28 0t28 0M210 160q14-10 28 0t28 0M110 222q14-10 28 0t28 0"/></g>
    <circle cx="150" cy="156" r="15" fill="#C58A5C"/><path d="M135 152a15 15 0 0 1 30 0z" fill="#F28300"/>
    <circle cx="292" cy="216" r="15" fill="#F7D3B5"/><path d="M277 212a15 15 0 0 1 30 0z" fill="#FFBA35"/>`),
  quillet: scene(`
    <rect width="400" height="300" fill="#FDEAD4"/><circle cx="200" cy="150" r="120" fill="#fff" opacity=".5"/>
    <path d="M252 62c-70 6-112 56-116 134 52-12 108-52 116-134z" fill="#F28300"/>
    <path d="M252 62c-40 30-74 72-116 134l-12 34" stroke="#7D674D" stroke-width="7" fill="none" stroke-linecap="round"/>
    <path d="M164 232h96" stroke="#65BEA4" stroke-width="9" stroke-linecap="round"/>`),
};
