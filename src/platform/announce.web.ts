const region = document.createElement('div');
region.role = 'status';
region.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';

/** Has a screen reader say what others see. For what is rendered, use `Announcement`. */
export const announce = (text: string) => {
  if (!region.isConnected) document.body.append(region);
  region.textContent = '';
  // A screen reader says what changes in a region that it knows.
  setTimeout(() => {
    region.textContent = text;
  }, 100);
};
