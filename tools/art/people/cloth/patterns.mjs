// Patterns woven into silk: tiles that repeat. Each returns { svg, width, height }.

const cloud = (c, x, y) => `<g transform="translate(${x} ${y})" fill="none" stroke="${c}" stroke-width="2.1" stroke-linecap="round">
  <path d="M10 34c-8-2-8-14 2-14c0-10 15-12 18-2c8-6 18 2 12 10c8 2 6 12-2 12c-6 0-8-5-5-8M30 18c5 4 2 10-4 9M12 20c5 0 7 5 4 8M14 40c8 5 20 5 30 0"/></g>`

export const PATTERNS = {
  clouds: (c) => ({ svg: cloud(c, 0, 0) + cloud(c, 46, 42), width: 92, height: 84 }),
}
