/**
 * Types the default export of every matching icon module as `IconSource`.
 */
declare module 'lucide/dist/esm/icons/*.mjs' {
  const icon: import('./Icon').IconSource;
  export default icon;
}
