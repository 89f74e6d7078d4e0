import auth from './fr/auth.json'
import common from './fr/common.json'
import conversation from './fr/conversation.json'
import course from './fr/course.json'
import feedback from './fr/feedback.json'
import lessons from './fr/lessons.json'
import profile from './fr/profile.json'
import review from './fr/review.json'
import settings from './fr/settings.json'
import video from './fr/video.json'

export default { common, auth, settings, profile, course, lessons, conversation, video, feedback, review }
