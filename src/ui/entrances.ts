import { easing } from './keyframes'
import { moving, still } from './moving'
import { motion } from './tokens'

// How things come in; for learners who have asked for stillness they are simply there.

export const fadeIn = still
  ? undefined
  : moving({
      animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
      animationDuration: `${motion.quick}ms`,
    })

export const zoomIn = still
  ? undefined
  : moving({
      animationName: { from: { transform: [{ scale: 0 }] }, to: { transform: [{ scale: 1 }] } },
      animationDuration: '220ms',
    })

/** From below the screen's edge. */
export const slideUp = still
  ? undefined
  : moving({
      animationName: {
        from: { transform: [{ translateY: '100%' }] },
        to: { transform: [{ translateY: 0 }] },
      },
      animationDuration: `${motion.sheet}ms`,
      animationTimingFunction: easing.cubicOut,
    })
