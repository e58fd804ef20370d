export const copyText = (text: string, _: { isSecret?: boolean } = {}): Promise<void> =>
  navigator.clipboard.writeText(text);

/** Empty unless the user has allowed it already: a browser would interrupt them with a prompt. */
export const readText = async (): Promise<string> => {
  const { state } = await navigator.permissions.query({ name: 'clipboard-read' as PermissionName });
  return state === 'granted' ? navigator.clipboard.readText() : '';
};
