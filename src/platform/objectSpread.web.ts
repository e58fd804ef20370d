// Stands in for what prebuilt packages bring along to copy an object, in the browser. See metro.config.cjs.
export default Object.assign;
