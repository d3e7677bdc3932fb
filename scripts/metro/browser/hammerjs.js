// Only an older form of the gestures needs it, which the app never turns on.
export default {};
