const region = document.createElement('div');
region.role = 'status';
region.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';

const write = (text: string, delay: number) =>
  setTimeout(() => {
    region.textContent = text;
  }, delay);

/** Has a screen reader say what others see. For an error, use `Announcement`. */
export const announce = (text: string) => {
  document.body.append(region);
  // A screen reader says only what changes in a region that was there before.
  write(text, 100);
  write('', 3000);
};
